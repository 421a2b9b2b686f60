using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What an account left on a computer.</summary>
/// <param name="Standing">How it stood with the cloud then.</param>
public sealed record KeptAccount(LMData Account, FleetData Fleet, DeviceData Standing);

/// <summary>What belongs to this computer and never travels: settings of its own, and how it stands with the cloud.</summary>
public sealed class DeviceData : ArchiveIndex
{
    public const string File = "Device.json";

    public const string HasPlayed = "HasPlayed", CurrentVersion = "currentVersion", Consent = "IsFirstLoad";

    /// <summary>Under these names older versions kept them in the index.</summary>
    internal static readonly ImmutableArray<string> Keys =
    [
        HasPlayed, CurrentVersion, Consent, LMConstants.LMHasGivenGDPRConsentUDKey, LMConstants.CloudSaveUploadTimeKey,
        LMConstants.CloudSaveResyncTimeKey, LMConstants.LastCloudUploadSizeKey,
    ];

    /// <summary>Of the index, what suits this computer's screen, its speed and the maps that lie on it. That stays when a whole set comes.</summary>
    internal static readonly ImmutableArray<string> KeysOfIndex =
    [
        LMConstants.LMScreenResolution, LMConstants.HasChosenInterfaceSize, LMConstants.LMGlobeDetail, "GroundVersion", "LMTesterDevice",
    ];

    private const string Nobody = "";

    /// <summary>The account in the cloud that all the following is about.</summary>
    public string CloudAccount { get; set; } = Nobody;

    /// <summary>The account with which the worlds here were last joined. Empty before the first.</summary>
    public string WorldsOf { get; set; } = "";

    /// <summary>The first account with which the worlds here were joined: what was played before is its own.</summary>
    public string FirstOwner { get; set; } = "";

    /// <summary>By account, the id under which its player is known here to the publisher and the support desk.</summary>
    public SerializableDictionary<string, string> PlayerIDs { get; set; } = [];

    /// <summary>Another account than the one that is signed in has played or bought here: whose points these are nobody can tell.</summary>
    public bool HasOthersWorlds { get; set; }

    /// <summary>
    /// By account, what others have paid for on this computer. It waits here until they sign in again. Under <see cref="Nobody"/> stands what
    /// was paid for before anybody had signed in, until the worlds are joined with an account.
    /// </summary>
    public SerializableDictionary<string, List<LMReceipt>> Purchases { get; set; } = [];

    /// <summary>
    /// By account, what it had here when another one signed in. The cloud may not know all of that, so it waits until the account's worlds are
    /// joined here again.
    /// </summary>
    public SerializableDictionary<string, KeptAccount> Kept { get; set; } = [];

    /// <summary>Asked what shall become of the worlds here and there, the player said "not now". Until he answers none are joined or sent.</summary>
    public bool IsPutOff { get; set; }

    /// <summary>The worlds here aren't the account's yet, or he has put that off. Closing the window is no answer, either.</summary>
    public bool AwaitsChoice => IsPutOff || HasOthersWorlds || WorldsOf != CloudAccount;

    /// <summary>Worlds were joined here, and the cloud doesn't know that yet.</summary>
    public bool IsUploadDue { get; set; }

    /// <summary>The last upload that this device has made or taken over.</summary>
    public string UploadSeen { get; set; } = "";

    /// <summary>The last one that it has announced, whether it arrived or not.</summary>
    public string UploadAnnounced { get; set; } = "";

    /// <summary>Another device's that had broken off when this one last looked: nothing lay in the cloud.</summary>
    public string UploadMissed { get; set; } = "";

    /// <summary>How far each game was in the cloud when the two last agreed. Whichever copy is elsewhere now was played since.</summary>
    public SerializableDictionary<string, long> Agreed { get; set; } = [];

    public bool HasAgreed => UploadSeen != "";

    /// <summary>The account was lost and has begun anew since the two last agreed: it doesn't know what it was paid already.</summary>
    public bool HasNewAccount { get; set; }

    /// <summary>The same of the wallet: when it last changed says nothing about what the cloud has.</summary>
    public bool HasNewWallet { get; set; }

    /// <param name="uploadId">Empty for what nobody can tell apart.</param>
    internal bool Knows(string uploadId) => uploadId != "" && (uploadId == UploadSeen || uploadId == UploadAnnounced || uploadId == UploadMissed);

    // When the points and the wallet last changed of which both know.
    public BKDateTime PointsAgreed { get; set; } = BKDateTime.MinValue;
    public BKDateTime WalletAgreed { get; set; } = BKDateTime.MinValue;

    /// <summary>What the wallet held then, its <see cref="FleetData.MoneyEarned"/>, and the account's <see cref="LMData.CreditsBought"/>.</summary>
    public double? WalletSumAgreed { get; set; }
    public double EarnedAgreed { get; set; }
    public double? CreditsAgreed { get; set; }

    /// <summary>An upload was sent of which nobody knows whether it arrived: what is in the cloud may be from here.</summary>
    public bool IsUploadOpen { get; set; }

    /// <summary>
    /// To be called after signing in. What was agreed with another account says nothing about this one, and each keeps what he has paid for.
    /// </summary>
    public void Join(string cloudAccount, LMData account, FleetData fleet)
    {
        if (CloudAccount == cloudAccount) return;

        if (FirstOwner == "") FirstOwner = WorldsOf; // older versions didn't note it

        // Balances that are nobody's yet belong to whoever has paid into them, for the next one gets none.
        if (WorldsOf == "" && CloudAccount != Nobody && PurchasesIn(account).Exists(receipt => !IsOf(Nobody, receipt))) Claim();
        Purchases[CloudAccount] = PurchasesIn(account).FindAll(receipt => !IsOf(Nobody, receipt));
        if (CloudAccount != Nobody && CloudAccount == WorldsOf && !HasOthersWorlds)
            Kept[CloudAccount] = new(account.Copy(), fleet.Copy(), new DeviceData().StandAs(this));

        (CloudAccount, IsPutOff, IsUploadDue) = (cloudAccount, false, false);
        HasOthersWorlds = WorldsOf != "" && WorldsOf != cloudAccount || account.Receipts.Exists(IsOfAnother);

        // If whoever came between has only looked in, all here is still as he left it.
        StandAs(!HasOthersWorlds && Kept.Remove(cloudAccount, out var own) ? own.Standing : new());
        Agreed.Clear();
    }

    /// <summary>The cloud holds nothing that this device doesn't know: from here on the worlds are this account's.</summary>
    public void Claim()
    {
        (WorldsOf, IsPutOff) = (CloudAccount, false);
        if (FirstOwner == "") FirstOwner = CloudAccount;
        Purchases.Remove(Nobody);
    }

    /// <summary>
    /// Before an upload. From here on this device may replace it, and the worlds are this account's: it may never learn whether they arrived.
    /// </summary>
    public void Announce(string uploadId)
    {
        (UploadAnnounced, IsUploadOpen) = (uploadId, true);
        Claim();
    }

    /// <summary>The upload has arrived: the cloud holds what this device had.</summary>
    public void Agree(PackedSet uploaded) => Agree(uploaded.UploadId, uploaded.Set);

    /// <param name="set">What the cloud holds, of which this device knows now.</param>
    internal void Agree(string uploadId, CloudSet set)
    {
        (UploadSeen, HasOthersWorlds, HasNewAccount, HasNewWallet, IsUploadOpen) = (uploadId, false, false, false, false);
        Claim();
        (PointsAgreed, WalletAgreed) = (set.Account.LpChange, set.Fleet?.WalletChange ?? BKDateTime.MinValue);
        (WalletSumAgreed, EarnedAgreed, CreditsAgreed) = (set.Fleet?.TotalResources, set.Fleet?.MoneyEarned ?? 0, set.Account.CreditsBought);
        Agreed.Clear();
        foreach (var game in set.Games) Agreed[game.GameId] = game.Progress;
    }

    /// <summary>All that the account which is signed in has paid for, as far as this computer knows.</summary>
    internal List<LMReceipt> PurchasesIn(LMData account) =>
    [
        .. account.Receipts.Where(receipt => receipt.IsPurchase && !IsOfAnother(receipt))
            .Concat(Purchases.GetValueOrDefault(CloudAccount) ?? []).DistinctBy(receipt => receipt.Id),
    ];

    /// <summary>Takes over what was agreed with the cloud, but for the worlds.</summary>
    internal DeviceData StandAs(DeviceData other)
    {
        (UploadSeen, UploadAnnounced, IsUploadOpen) = (other.UploadSeen, other.UploadAnnounced, other.IsUploadOpen);
        (HasNewAccount, HasNewWallet) = (other.HasNewAccount, other.HasNewWallet);
        (PointsAgreed, WalletAgreed, WalletSumAgreed, EarnedAgreed, CreditsAgreed) =
            (other.PointsAgreed, other.WalletAgreed, other.WalletSumAgreed, other.EarnedAgreed, other.CreditsAgreed);
        return this;
    }

    private bool IsOfAnother(LMReceipt receipt) =>
        Purchases.Keys.Any(account => account != Nobody && account != CloudAccount && IsOf(account, receipt));

    private bool IsOf(string account, LMReceipt receipt) => Purchases.GetValueOrDefault(account)?.Exists(own => own.Id == receipt.Id) == true;

    /// <summary>Older versions kept all this in the index. There it stays, until the index travels.</summary>
    internal void TakeOver(ArchiveIndex index)
    {
        foreach (var key in Keys)
        {
            if (!ContainsKey(key) && index.ValueForKey(key) is { } known) Add(key, known);
        }
    }
}
