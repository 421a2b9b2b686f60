using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>The fleet of one world: what time brings it, and what its commander does. Its state is a <see cref="FleetRecord"/>.</summary>
public sealed class WorldFleet(LMGame game)
{
    private const int FewestHoursBetweenRaids = 8, MostHoursBetweenRaids = 12;

    /// <summary>Older than this, the game still has an absence to make up: the purse fills before pirates come.</summary>
    private static readonly TimeSpan LongestTick = TimeSpan.FromSeconds(15);

    /// <summary>Nor do they before the game knows that the clock was set back.</summary>
    private bool IsGameUpToDate => game.LastIncrement <= UtcNow && UtcNow - game.LastIncrement <= LongestTick;

    private FleetDataSaveLoad File => game.Surroundings.Fleet;
    private DateTime UtcNow => game.Surroundings.Clock.UtcNow;

    public FleetRecord Record => File.RecordOf(game);

    /// <summary>Whether something has happened of which the commander hasn't read.</summary>
    public bool HasNews => File.FleetData.Events.Exists(IsNewsHere);

    /// <summary>Until when the yard works or a ship is away, whichever ends first. Upgrades come before missions.</summary>
    public (bool IsUpgrade, DateTime End)? Running
    {
        get
        {
            if (Record.Camp == FleetCamp.Horizon) return null;

            var upgrade = Record.Ships.Min(ship => ship.UpgradeEnd);
            return (upgrade ?? Record.Ships.Min(ship => ship.Mission?.End)) is { } next ? (upgrade is not null, next) : null;
        }
    }

    /// <summary>Whoever makes a paradise gets a fleet.</summary>
    /// <returns>Whether that happened just now.</returns>
    public bool Open()
    {
        if (Record.IsOpen || !game.HasCompletedTutorial || game.HabitabilityDesc() != "Paradise") return false;

        (Record.IsOpen, Record.RaidsFrom) = (true, UtcNow);
        Note(Event(FleetEventKind.Opened) with { IsNews = true });
        return true;
    }

    /// <summary>Brings all up to now. To be called on the planet; nothing happens to a fleet while nobody looks after it.</summary>
    public void Settle()
    {
        if (!Record.IsOpen || Record.Camp == FleetCamp.Horizon || !IsGameUpToDate) return;

        if (game.Paused) Record.RaidsFrom = UtcNow;
        var settlement = Settlement();
        List<FleetEvent?> all = [settlement.Raids(HoursBetweenRaids())];
        foreach (var ship in Record.Ships) all.Add(settlement.Upgrade(ship));
        foreach (var ship in Record.Ships) all.Add(settlement.Mission(ship, isWatched: false));
        TakeOver([.. all.OfType<FleetEvent>()]);
    }

    /// <summary>The same for the ship that the player looks at. He is to be told at once, so it is no news.</summary>
    public FleetEvent? Settle(WarshipKind shown)
    {
        if (Record.Camp == FleetCamp.Horizon) return null;

        var (settlement, ship) = (Settlement(), Record.Ship(shown));
        if ((settlement.Upgrade(ship) ?? settlement.Mission(ship, isWatched: true)) is not { } done) return null;

        done.IsNews = false;
        TakeOver([done]);
        return done;
    }

    /// <summary>What happened while the commander was away. None when he has read it all.</summary>
    public Popup? News()
    {
        var news = File.FleetData.Events.FindAll(IsNewsHere);
        if (news.Count == 0) return null;

        List<string> lines = [.. news.SelectMany(one => one.Lines())];
        if (Record.Ship(WarshipKind.Creator) is { IsOwned: true, IsWrecked: true })
            lines.Add(StringForKey("The Creator can't defend us any more. Have it repaired as soon as you can."));
        return new Popup(StringForKey("Reminder"), string.Join("\n\n", lines), game.FactionIcon(),
            Buttons: new PopupButton(StringForKey("Ok"), () => Read(news))) { ClosesBeside = false };
    }

    /// <summary>Once and for all.</summary>
    public void Join(FleetCamp camp)
    {
        if (Record.Camp != FleetCamp.None || !Record.IsOpen) return;

        Record.Camp = camp;
        Note(Event(FleetEventKind.CampChosen) with { Camp = camp });
        if (camp == FleetCamp.Horizon) new PauseSwitch(game).Pause();
    }

    public void Defend(DefenseStyle style)
    {
        Record.Style = style;
        File.SaveByJson();
    }

    public Purchase Buy(WarshipKind kind, Price agreed)
    {
        var ship = Record.Ship(kind);
        if (ship.IsOwned || Record.Camp == FleetCamp.None || WhyNotBuy() is not null) return Purchase.NotPossible;

        return Pay(Price.Credits(WarshipRule.Price), agreed, Event(FleetEventKind.Bought, kind), () => ship.IsOwned = true);
    }

    public Purchase Upgrade(WarshipKind kind, Price agreed)
    {
        if (WhyNotUpgrade(kind) is not null) return Purchase.NotPossible;

        var (ship, price) = (Record.Ship(kind), Record.Ship(kind).UpgradePrice);
        return Pay(price, agreed, Event(FleetEventKind.UpgradeBegun, kind) with { Money = price.Amount },
            () => ship.UpgradeEnd = UtcNow + WarshipRules.UpgradeTime(ship.Level));
    }

    /// <summary>The yard doesn't work for somebody's last credit.</summary>
    public Purchase Repair(WarshipKind kind, Price agreed)
    {
        if (WhyNotRepair(kind) is not null) return Purchase.NotPossible;

        var (ship, price) = (Record.Ship(kind), Record.Ship(kind).RepairPrice);
        return price.Amount >= price.Balance(game)
            ? Purchase.TooExpensive
            : Pay(price, agreed, Event(FleetEventKind.Repaired, kind) with { Money = price.Amount }, () => ship.Damage = 0);
    }

    /// <summary>Unless <see cref="WhyNotSetOut"/> says why not.</summary>
    public void SetOut(WarshipKind kind, FleetMissionKind mission)
    {
        if (WhyNotSetOut(kind) is not null) return;

        Record.Ship(kind).Mission = new(mission, UtcNow.AddHours(mission.Hours()));
        Note(Event(FleetEventKind.SetOut, kind) with { Hours = mission.Hours() });
    }

    /// <summary>What stands in the way, apart from the price; none if nothing does. The next three answer alike.</summary>
    public string? WhyNotBuy() => Record.Camp == FleetCamp.Horizon ? StillWorld : null;

    public string? WhyNotUpgrade(WarshipKind kind) => Record.Ship(kind) switch
    {
        { IsOwned: false } => StringForKey("Buy the ship first."),
        { Mission: not null } => StringForKey("The ship is on a mission. It can be upgraded when it has come home."),
        { UpgradeEnd: not null } => StringForKey("The ship is being upgraded already."),
        { IsComplete: true } => StringForKey("The ship has reached its highest level."),
        _ => null,
    };

    public string? WhyNotRepair(WarshipKind kind) => Record.Ship(kind) switch
    {
        { IsOwned: false } => StringForKey("Buy the ship first."),
        { Damage: 0 } => StringForKey("The ship is in good condition and needs no repair."),
        _ => null,
    };

    public string? WhyNotSetOut(WarshipKind kind)
    {
        var ship = Record.Ship(kind);
        if (Record.Camp == FleetCamp.Horizon) return StillWorld;
        if (!ship.IsOwned) return StringForKey("Nobody can set out with a ship that you haven't bought yet.");
        if (ship.Rule.IsGuard) return StringForKey("The Creator guards the planet from pirates. It never leaves.");
        if (Record.Ships.Any(one => one.Mission is not null))
            return StringForKey("A ship is on a mission already. The next one can set out when it has come home.");
        if (ship.IsWrecked) return StringForKey("The ship is too badly damaged. It must be repaired before it can set out.");
        return ship.UpgradeEnd is null ? null : StringForKey("The ship is being upgraded. It can set out when that is done.");
    }

    /// <summary>In one camp a world stands still for good.</summary>
    internal static string StillWorld => StringForKey(
        "This planet has joined Horizon and stands outside of time. Nobody will ever find it, and nothing on it will change any more.");

    /// <summary>Points and the note that they are paid go into the account in one write. The player reads of them in the fleet's news.</summary>
    internal void PayPoints()
    {
        var account = game.Surroundings.Account;
        var points = (File.FleetData.PointsEarned ??= account.FleetPoints) - account.FleetPoints;
        if (points == 0) return;

        account.FleetPoints += points;
        game.ChangeLumoraPoints(points, saveGame: false);
    }

    /// <summary>One write of the fleet's file decides it all; the game's file and the account follow.</summary>
    private void TakeOver(List<FleetEvent> events)
    {
        if (events.Count == 0) return;

        var data = File.FleetData;
        if (events.Find(one => one.Kind == FleetEventKind.Raids) is { } raids)
        {
            foreach (var older in data.Events.FindAll(IsNewsHere)) older.IsNews = false;
            data.MoneyFetched[game.GameID] = File.FetchedFrom(game.GameID, game.MoneyFetched) + raids.Money;
        }

        data.PointsEarned = (data.PointsEarned ?? game.Surroundings.Account.FleetPoints) + events.Sum(one => (int)one.Energy);
        Note([.. events]);
        File.Settle(game);
        PayPoints();
        game.SaveGame();
    }

    private Purchase Pay(Price price, Price agreed, FleetEvent note, Action change)
    {
        if (price.Pay(game, agreed) is not Purchase.Done and var refusal) return refusal;

        change();
        Note(note);
        return Purchase.Done;
    }

    /// <summary>Also saves what has changed with it.</summary>
    private void Note(params List<FleetEvent> events)
    {
        File.FleetData.Add(events);
        File.SaveByJson();
    }

    private void Read(List<FleetEvent> news)
    {
        foreach (var one in news) one.IsNews = false;
        File.SaveByJson();
    }

    private bool IsNewsHere(FleetEvent one) => one.IsNews && one.GameID == game.GameID;

    private FleetEvent Event(FleetEventKind kind, WarshipKind ship = default) => new(kind, game.GameID, game.PlanetName, UtcNow) { Ship = ship };

    private FleetSettlement Settlement() =>
        new(Record, game.PlanetName, game.Money, Purse.Shared(game).Balance, UtcNow, game.Surroundings.Chance);

    /// <summary>Drawn anew each day.</summary>
    private int HoursBetweenRaids()
    {
        var (data, today) = (File.FleetData, game.Surroundings.Epoch.CurrentDateString());
        if (data.RaidDay != today || data.RaidHours is < FewestHoursBetweenRaids or > MostHoursBetweenRaids)
            (data.RaidDay, data.RaidHours) = (today, game.Surroundings.Chance.Integer(FewestHoursBetweenRaids, MostHoursBetweenRaids + 1));
        return data.RaidHours;
    }
}
