using static Oravine.Model.LMFacilityType;

namespace Oravine.Model.Tests;

public class ResearchOfferTests
{
    private readonly TestWorld world = new();
    private readonly LMGame game;

    public ResearchOfferTests()
    {
        game = world.Game();
        game.Difficulty = LMGameDifficulty.Normal;
    }

    private double Wallet
    {
        get => world.Surroundings.Fleet.FleetData.TotalResources;
        set => world.Surroundings.Fleet.FleetData.TotalResources = value;
    }

    private int Points
    {
        get => world.Surroundings.Account.LumoraPoints;
        set => world.Surroundings.Account.LumoraPoints = value;
    }

    [Fact]
    public void The_list_holds_every_technology_once_and_each_row_can_be_reached()
    {
        var all = TechnologySections.All.SelectMany(section => section.Technologies).ToList();
        var known = (int)LMFacilityType.Count - 1 + (int)LMMineResource.Count;
        Assert.Equal((known, known), (all.Count, all.Distinct().Count()));

        foreach (var technology in all)
        {
            Assert.True(technology.Basis is null || all.IndexOf(technology.Basis) == all.IndexOf(technology) - 1);
            Assert.DoesNotContain("%@", ResearchOffer.For(game, technology).Text);
        }
    }

    [Theory]
    [InlineData(HeatIncrease1HeatingCluster, 10_000, 100, ResearchAnswer.None, "", false)] // known on Mars
    [InlineData(HeatDecrease1CoolingPlant, 1000, 100, ResearchAnswer.Research, "Research (button)", true)]
    [InlineData(HeatDecrease1CoolingPlant, 999, 100, ResearchAnswer.NotEnoughCredits, "Not Enough Credits", false)]
    [InlineData(HeatDecrease2AerostatPlatform, 10_000, 100, ResearchAnswer.Locked, "Requires Cooling Plant", false)]
    public void Everybody_may_read_an_offer(LMFacilityType type, double credits, int points, ResearchAnswer answer, string caption, bool canAccept)
    {
        (Wallet, Points) = (credits, points);
        var offer = Offer(type);

        Assert.Equal((answer, caption, canAccept), (offer.Answer, offer.Caption, offer.CanAccept));
        Assert.Equal(canAccept, offer.Accept() == Purchase.Done);
    }

    [Theory]
    [InlineData(1000, 75, Purchase.Done, 0, 0)]
    [InlineData(1000, 74, Purchase.TooExpensive, 1000, 74)]
    [InlineData(999, 75, Purchase.TooExpensive, 999, 75)]
    public void An_extra_lab_comes_with_its_research_or_not_at_all(double credits, int points, Purchase expected, double creditsLeft, int pointsLeft)
    {
        Offer(OxygenIncrease1OxygenPlant).Accept();
        var offer = Offer(HeatDecrease1CoolingPlant);
        Assert.Equal((ResearchAnswer.HireLab, Price.Points(75)), (offer.Answer, offer.Price));

        (Wallet, Points) = (credits, points);
        Assert.Equal(expected, offer.Accept());
        Assert.Equal((creditsLeft, pointsLeft), (Wallet, Points));
        Assert.Equal(expected == Purchase.Done ? (2, 1) : (1, 0), (game.Research.Projects.Count, game.Research.PurchasedSlotThresholds.Count));
    }

    /// <summary>Its last project still runs. Who paid for another lab now would have no place to put his research.</summary>
    [Fact]
    public void A_lab_whose_time_is_up_keeps_its_place_until_it_is_done()
    {
        Offer(OxygenIncrease1OxygenPlant).Accept();
        game.Research.HireLab(game);
        Offer(HeatDecrease1CoolingPlant).Accept();
        world.Wait(100_000);

        Points = 100;
        Assert.Equal(ResearchAnswer.NoLab, Offer(BiomassIncrease1SoilFarm).Answer);
        Assert.Equal((Purchase.NotPossible, 100), (game.Research.HireLab(game), Points));
    }

    [Fact]
    public void What_changed_while_the_player_read_is_not_charged_unasked()
    {
        var offer = Offer(HeatDecrease1CoolingPlant);
        Offer(OxygenIncrease1OxygenPlant).Accept();
        var before = (Wallet, Points);

        Assert.Equal(Purchase.PriceChanged, offer.Accept());
        Assert.Equal(before, (Wallet, Points));

        var hire = Offer(HeatDecrease1CoolingPlant);
        game.Research.Projects[0].FinishResearch(game);
        Assert.Equal((Purchase.Done, before.Points), (hire.Accept(), Points)); // a lab has become free
    }

    [Fact]
    public void Rhodium_counts_as_an_achievement_even_in_a_hired_lab()
    {
        (Wallet, Points) = (20_000, 75);
        game.ResourceLog.AddRange([LMMineResource.Iron, LMMineResource.Silver, LMMineResource.Palladium]);
        Offer(OxygenIncrease1OxygenPlant).Accept();

        Assert.Equal(Purchase.Done, ResearchOffer.For(game, new MineralTechnology(LMMineResource.Rhodium)).Accept());
        Assert.Contains("Achievement_0", world.Achievements);
        Assert.Equal(0, Points);
    }

    [Fact]
    public void The_guides_first_research_is_never_refused()
    {
        game.TutorialStep = TutorialStep.ResearchBegun;
        Wallet = 20;

        Assert.Equal(Purchase.Done, Offer(HeatDecrease1CoolingPlant).Accept());
        Assert.Equal(0, Wallet);
        Assert.Equal(ResearchAnswer.NotEnoughCredits, Offer(OxygenIncrease1OxygenPlant).Answer);
    }

    private ResearchOffer Offer(LMFacilityType type) => ResearchOffer.For(game, new FacilityTechnology(type));
}
