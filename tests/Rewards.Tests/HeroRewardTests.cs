/*
 * Checks who receives hero cards, unlock cards, heroes and perks, and what is given when nobody
 * can take them. Each test first shapes the roster, then claims a reward made by the rewards
 * service and reads either the returned infos or the heroes and wallets. The roster is read by
 * position, so the tests rely on its order.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.Rewards.Tests;

public sealed class HeroRewardTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IRewardsService Rewards => _game.Get<IRewardsService>();
    IReadOnlyList<IHeroServiceItem> Roster => _game.Get<IHeroesService>().GetHeroServiceItems();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void CardsThatAHeroCannotUseGoToAnotherAndThenBecomeTokens()
    {
        Roster[1].Unlock();
        // Two heroes are left with room for 4 cards each. Of the 11 cards, 4 go to the named hero,
        // 4 to the other, and the last 3 become 3 tokens.
        foreach (var hero in Roster.Take(2)) hero.SetHeroCards(hero.GetMaxHeroCardsHeroCanHave() - 4);

        var granted = Claim(Rewards.CreateSpecificHeroCardsReward(Roster[0].GetDefinitionId(), 11));

        Assert.Equal([4, 4, 3], granted.Cast<IAmountRewardInfo>().Select(info => (int)info.GetAmount()));
        Assert.Equal(3, _game.Get<IHeroTokensService>().GetAmount());
    }

    [Fact]
    public void RandomCardsMostlyFeedTheHeroWhoHoldsFewest()
    {
        Roster[1].Unlock();
        Roster[0].SetHeroCards(300);

        for (var lot = 0; lot < 200; lot++) Claim(Rewards.CreateRandomHeroCardsReward(1));

        // The choice is random, so a range is checked: between 80 and 98.5 percent of the 200
        // cards. The upper end makes sure that the fuller hero is not shut out.
        Assert.InRange(Roster[1].GetHeroCardsAmount(), 160, 197);
    }

    [Fact]
    public void UnlockCardsBringTheNextHeroAndTheRestGoesOn()
    {
        // The amount is two more than the hero needs, so the hero unlocks with nothing left over
        // and the 2 go to the one after.
        Claim(Rewards.CreateRandomHeroUnlockCardsReward(Roster[1].GetTotalUnlockCardsRequiredToUnlock() + 2));

        Assert.True(Roster[1].IsUnlocked());
        Assert.Equal([0, 2], Roster.Skip(1).Take(2).Select(hero => hero.GetHeroUnlockCardsAmount()));
    }

    [Fact]
    public void ARandomHeroIsOneWhoIsMissingOrDiamonds()
    {
        IHeroDefinition[] list = [Roster[0].GetDefinition(), Roster[5].GetDefinition()];
        Claim(Rewards.CreateRandomHeroInListReward(list, 3));
        Assert.Equal((true, 3), (Roster[5].IsUnlocked(), Roster[5].GetLevel()));

        // Heroes 0 and 5 are owned by now, so one gift more is claimed than there are heroes
        // missing. That last gift turns into the 1500 diamonds.
        for (var gift = 0; gift < Roster.Count - 1; gift++) Claim(Rewards.CreateRandomHeroReward(1));

        Assert.Null(Rewards.CreateRandomSpecificHeroReward(1));
        Assert.Equal(1500, _game.Get<IDiamondsService>().GetAmount());
    }

    [Fact]
    public void ARandomPerkNeedsAHeroWhoIsReadyForIt()
    {
        // The same reward is claimed twice, and only the hero's level changes in between: too low
        // for a talent at first, high enough at 7.
        Assert.Equal(ERewardType.Diamonds, ClaimTalent());
        Roster[0].SetLevel(7);
        Assert.Equal(ERewardType.HeroPerk, ClaimTalent());

        ERewardType ClaimTalent() => Claim(Rewards.CreateSpecificPerkTypeRandomPerkReward(EHeroPerkType.Talent)).Single().GetRewardType();
    }

    static List<IRewardInfo> Claim(IReward reward) => reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay);
}
