namespace Oravine.Model;

// Cards of governors. Prices are in premium points.
public static partial class Tuning
{
    public sealed class Governors : ResourceGroup
    {
        public int ActivatedCooldownMinutes { get; init; } = 60;

        /// <summary>Numbers of <see cref="LMGovernorType"/>, joined by commas.</summary>
        public string ExcludeGovernorsFromPacks { get; init; } = "";

        public CardPack Pack1 { get; } = new()
        {
            Cards = 3,
            Ratio = new() { Common = 985, Rare = 10, Epic = 5 },
        };

        public CardPack Pack2 { get; } = new()
        {
            PriceLp = 75,
            Cards = 20,
            Ratio = new() { Common = 94, Rare = 5, Epic = 1 },
            Guaranteed = new() { Rare = 2 },
        };

        public CardPack Pack3 { get; } = new()
        {
            PriceLp = 650,
            Cards = 200,
            Ratio = new() { Common = 87, Rare = 10, Epic = 3 },
            Guaranteed = new() { Rare = 5, Epic = 2 },
        };

        // The first pack can be had for nothing so many times a day, and after that for films, where there are any.
        public int Pack1DailyForAd { get; init; }
        public int Pack1DailyForFree { get; init; } = 1;
        public int Pack1CooldownMinutes { get; init; }

        public DailyDeal Daily { get; } = new();

        /// <param name="number">1 to 3; there is no other pack.</param>
        public CardPack? Pack(int number) => number switch { 1 => Pack1, 2 => Pack2, 3 => Pack3, _ => null };
    }

    public sealed class CardPack : ResourceGroup
    {
        public bool Enabled { get; init; } = true;
        public int PriceLp { get; init; }

        /// <summary>The guaranteed ones are among them.</summary>
        public int Cards { get; init; }

        /// <summary>How often each tier is drawn, compared with the others.</summary>
        public Tiers Ratio { get; init; } = new();

        public Tiers Guaranteed { get; init; } = new();
    }

    /// <summary>One governor whose cards can be bought today.</summary>
    public sealed class DailyDeal : ResourceGroup
    {
        public bool Enabled { get; init; } = true;

        /// <summary>The number of the governor on offer, whatever chance says; -1 for none.</summary>
        public int GovernorOverride { get; init; } = -1;

        public int CardCount { get; init; } = 1;
        public Tiers Ratio { get; } = new() { Common = 90, Rare = 10 };

        public RisingPrice Common { get; } = new() { Price = 5, Increase = 1 };
        public RisingPrice Rare { get; } = new() { Price = 30, Increase = 5 };
        public RisingPrice Epic { get; } = new() { Price = 50, Increase = 10 };
        public RisingPrice Legendary { get; } = new() { Price = 100, Increase = 50 };
    }

    public sealed class Tiers : ResourceGroup
    {
        public int Common { get; init; }
        public int Rare { get; init; }
        public int Epic { get; init; }
        public int Legendary { get; init; }
    }

    public sealed class RisingPrice : ResourceGroup
    {
        public int Price { get; init; }

        /// <summary>With every card bought.</summary>
        public int Increase { get; init; }
    }
}
