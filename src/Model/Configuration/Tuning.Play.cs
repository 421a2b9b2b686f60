using System.Text.Json.Serialization;

namespace Oravine.Model;

/// <summary>
/// The groups of <see cref="OVRemoteResources"/>. A configuration may name all of these values, but those that are marked as not read yet
/// change nothing.
/// </summary>
public static partial class Tuning
{
    /// <summary>Factors on the time that work takes.</summary>
    public sealed class GamePlay : ResourceGroup
    {
        public float BuildTime { get; init; } = 1;
        public float BuildTimeBeginner { get; init; } = 0.25f;
        public float ResearchTime { get; init; } = 1;
        public float ResearchTimeBeginner { get; init; } = 0.25f;
        public float UpgradeTime { get; init; } = 0.5f;
        [JsonPropertyName("windows_fast-forward_button")] public bool WindowsFastForwardButton { get; init; } // not read yet
    }

    /// <summary>Numbers of <see cref="LMFaction"/> and <see cref="LMGameDifficulty"/>.</summary>
    public sealed class GameSetup : ResourceGroup
    {
        public int FactionFirstGame { get; init; }
        public int GameDifficultyDefault { get; init; } = 2;
        public int GameDifficultyFirstGame { get; init; } = 2;
    }

    public sealed class NewGame : ResourceGroup
    {
        /// <summary>For a confirmed victory.</summary>
        public int StartingLumoraPoints { get; init; } = 20;

        /// <summary>In thousands.</summary>
        public int StartingCredits { get; init; } = 10_000;
    }

    public sealed class Research : ResourceGroup
    {
        public int ExtraLabs { get; init; } = 1;

        /// <summary>In premium points.</summary>
        public int ExtraLabCost { get; init; } = 75;

        /// <summary>In seconds.</summary>
        public int ExtraLabsDuration { get; init; } = 86_400;
    }

    /// <summary>What a kilogram brings, in hundredths of a thousand credits.</summary>
    public sealed class Mining : ResourceGroup
    {
        public int CarbonValue { get; init; } = 4;
        public int IronValue { get; init; } = 8;
        public int SilverValue { get; init; } = 33;
        public int PalladiumValue { get; init; } = 60;
        public int RhodiumValue { get; init; } = 75;
    }

    public sealed class LumoraPoints : ResourceGroup
    {
        // Seconds that one point hurries.
        public int ExpertTimeInterval { get; init; } = 900;
        public int NormalTimeInterval { get; init; } = 1200;

        // Earned when a world first bears plants, and animals.
        public int HabitabilityBonusFlora { get; init; } = 10;
        public int HabitabilityBonusFauna { get; init; } = 20;
    }

    public sealed class FastForward : ResourceGroup
    {
        public bool FastforwardEnabled { get; init; } = true;
        public int LpPerHour { get; init; } = 5;
        public int MaxHours { get; init; } = 24;
        public int MaxHoursPerAd { get; init; } = 1; // not read yet
        public int MaxFfAdsPerDay { get; init; } = 5; // not read yet

        // Every so many hours, an hour gets cheaper by so many points.
        public int FfBulkDiscountStepSize { get; init; } = 8;
        public int FfBulkDiscountStepDrop { get; init; } = 1;
    }

    public sealed class WelcomeBack : ResourceGroup
    {
        /// <summary>"lp" offers to multiply the income for points, "ad" for a film, "both" for either. Where there are no films they aren't offered.</summary>
        public string WelcomeBackOptions { get; init; } = "both";

        public float AdMultiplier { get; init; } = 2;
        public float LpMultiplier { get; init; } = 4;
        public int LpCost { get; init; } = 4;
    }
}
