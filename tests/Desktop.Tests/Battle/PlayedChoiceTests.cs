/*
 * Plays real chapters up to a card offer that suits the test, presses a button on it, and compares
 * purse, activation counts and video counters with their values before. PlayToOffer finds the
 * offer, and PressAndWaitForOffer or PressAndWaitForFight follows the press, depending on whether
 * the choice stays open or ends. The properties look their objects up on every read, so anything
 * needed after a press is copied before it.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>The card choice as a chapter brings it, with the game's own configuration, deck and offers.</summary>
public sealed class PlayedChoiceTests : IDisposable
{
    readonly TestGame _game = new();
    readonly AutoPlayer _player;

    /// <summary>
    /// xUnit builds a new instance for each test case, so no case inherits a game from another.
    /// </summary>
    public PlayedChoiceTests() => _player = new AutoPlayer(_game);

    PlayerSkills Purse => _game.Get<PlayerSkills>();

    IMainChaptersBattleService Battle => _game.Get<IMainChaptersBattleService>();

    IReadOnlyList<RevampUISkillItem> Offer => _game.World.Find<RevampSelectSkillPanel>()!.Items;

    /// <summary>
    /// The state can be entered before the panel takes a press, so the reroll button has to be
    /// ready as well.
    /// </summary>
    bool IsOfferUp => _player.State is SelectSkillState && _game.Player.CanPress("reroll");

    public void Dispose()
    {
        _player.Dispose();
        _game.Dispose();
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void RerollsGetDearerAndFromTheSecondChapterAVideoPaysForOne(int chapter, bool hasVideo)
    {
        // Three rerolls cost 10 + 20 + 35 = 65 balls, so a smaller purse could not pay for them
        // all.
        PlayToOffer(chapter, () => Purse.ExperienceBalls >= 65);
        var balls = Purse.ExperienceBalls;
        foreach (var price in (int[])[10, 20, 35])
        {
            PressAndWaitForOffer("reroll");
            // The expected purse is lowered inside the assertion: 70 balls would go to 60, 40 and
            // 5.
            Assert.Equal(balls -= price, Purse.ExperienceBalls);
        }

        Assert.Equal(hasVideo, _game.Player.Sees("rerollVideo"));
        if (!hasVideo) return;

        PressAndWaitForOffer("rerollVideo");
        // The video reroll costs no balls but counts with the three paid ones, which makes 4, and
        // its button is gone afterwards.
        Assert.Equal((balls, 4, false), (Purse.ExperienceBalls, Battle.GetNbRefreshButtonClicked(), _game.Player.Sees("rerollVideo")));
    }

    [Fact]
    public void TakeAllTurnsUpAndGivesThreeCardsForNoBalls()
    {
        PlayToOffer(2, () => _game.Player.Sees("takeAll") && Offer.All(item => item.Skill.HasLimitedActivations()));
        // The lists are filled before the press, as the panel may not outlive it.
        var (cards, balls) = (Offer.Select(item => item.Skill).ToList(), Purse.ExperienceBalls);
        var picks = cards.ConvertAll(card => Battle.GetSkillActivationCount(card) + 1);

        PressAndWaitForFight(_game.Player.Find("takeAll"));

        Assert.Equal(picks, cards.Select(Battle.GetSkillActivationCount));
        Assert.Equal((3, balls, 1), (cards.Count, Purse.ExperienceBalls, Battle.GetAllSkillsForRVUsedCount()));
    }

    [Fact]
    public void ACardBeyondThePurseTurnsUpAndIsHadForAVideoAndAllBalls()
    {
        // The last place of the offer is the one that can hold a card beyond the purse.
        PlayToOffer(2, () => !Offer[^1].IsAffordable());
        var (item, card) = (Offer[^1], Offer[^1].Skill);
        var picks = Battle.GetSkillActivationCount(card);
        // The button names the whole purse as its price, so the purse must end at 0.
        Assert.EndsWith($"-{Purse.ExperienceBalls}", PartOf(item, "video").GetComponent<UIButton>()!.Detail);

        PressAndWaitForFight(PartOf(item, "video"));

        Assert.Equal((picks + 1, 0, 1), (Battle.GetSkillActivationCount(card), Purse.ExperienceBalls, Battle.GetExpensiveRVUsedCount()));
    }

    [Fact]
    public void TheDetailedViewShowsOneCardAndBuysNothing()
    {
        PlayToOffer(1, () => true);
        var (name, balls) = (Offer[0].Skill.GetName(_game.Get<ILocalizationService>()), Purse.ExperienceBalls);

        _game.Player.Press(PartOf(Offer[0], "info"));
        _game.RunUntil(() => _game.Player.CanPress("close"));
        Assert.Contains(_game.World.Find<DetailedSkillCardPanel>()!.GetComponentsInChildren<Text>(), text => text.PlainText == name);
        PressAndWaitForOffer("close");

        Assert.Equal(balls, Purse.ExperienceBalls);
        Assert.Empty(Battle.GetAcquiredSkillCardIds());
    }

    [Fact]
    public void WhatAnotherDeviceUnlocksDuringABattleIsOfferedFromTheNextOn()
    {
        PlayToOffer(2, () => true);
        var known = _game.Get<IHeroDecksService>().GetCommonCards(includeLocked: false).Count;
        // Raising the top chapter in the middle of a battle acts as progress arriving from
        // elsewhere. The next line proves that it really unlocked cards.
        _game.Get<IMainChapterService>().SetTopCompletedChapter(40);
        Assert.True(_game.Get<IHeroDecksService>().GetCommonCards(includeLocked: false).Count > known);

        // The present offer is still up and would satisfy the second wait at once, so the fight
        // has to come first.
        _player.PlayUntil(() => _player.State is FightState);
        _player.PlayUntil(() => IsOfferUp);
    }

    static Box PartOf(RevampUISkillItem item, string name) => item.GetComponentsInChildren<Box>().First(box => box.Object.Name == name);

    /// <summary>
    /// The chapter's result also ends the search, so a chapter without a suitable offer fails with
    /// the message below. The condition is asked only while an offer is up, as the panel may be
    /// missing otherwise. The last second lets the panel settle.
    /// </summary>
    void PlayToOffer(int chapter, Func<bool> suits)
    {
        _game.InChapter(chapter, heroLevel: 5);
        _player.PlayUntil(() => _player.State is ResultState || (IsOfferUp && suits()));
        Assert.True(IsOfferUp, "No offer of the chapter suited.");
        _game.World.Run(1);
    }

    void PressAndWaitForOffer(string button)
    {
        _game.Player.Press(button);
        // Right after the press the old offer may still count as up, so some time has to pass
        // before waiting for the next.
        _game.World.Run(0.5f);
        _game.RunUntil(() => IsOfferUp);
    }

    void PressAndWaitForFight(Box button)
    {
        _game.Player.Press(button);
        _game.RunUntil(() => _player.State is FightState);
    }
}
