/*
 * Drives the in-battle card choice and the panels around it as a player would, by taps and
 * presses, and checks purchases, balls, sounds and the deck. xUnit creates the class anew for each
 * test case, so each has its own CardChoiceScene, which Dispose closes. A typical test calls Offer
 * or Give, acts through the scene's Player, lets time pass with Run or RunUntil, and then compares
 * Bought, Deck or the skills' balance with what it expects.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.MetaStats;
using Brimvale.Core.Constants;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.BubblePopups;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests;

public sealed class CardChoiceTests : IDisposable
{
    // They cost 50, 300 and 160 balls.
    const string Offer = "ya_twin ya_spirit ya_step";

    readonly CardChoiceScene _scene = new();

    /// <summary>
    /// Fails unless exactly one purchase was made, so comparing it also proves that nothing was
    /// bought twice. Going on without a card still counts as one purchase, of no cards, and gives
    /// an empty text.
    /// </summary>
    string Bought => string.Join(' ', Assert.Single(_scene.Purchases).SkillsToBuy.Select(card => card.GetDefinitionId()));

    /// <summary>
    /// Looks the displays up again on each use, so it reflects the deck at that moment.
    /// </summary>
    Dictionary<string, CardResumeDisplay> Deck =>
        _scene.Player.Find("cards").GetComponentInParent<DeckResumeInGame>()!.GetDisplays();

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(0, "card", 0, "ya_twin", 150)]
    [InlineData(2, "price", 0, "ya_step", 40)]
    [InlineData(1, "video", 0, "ya_spirit", 0)]
    [InlineData(2, "price", 1.1f, "ya_step ya_twin ya_spirit", 200)]
    public void APickIsPaidOnceAndEndsTheChoice(int place, string part, float luck, string cards, int ballsLeft)
    {
        // Starts each case with 200 balls: the 50-ball card leaves 150 and the 160-ball card
        // leaves 40, while the video gets the 300-ball card and leaves 0. With luck at 1.1 all
        // three cards come, the tapped one first, and the 200 balls stay.
        _scene.Offer(Offer, balls: 200, videos: true, luck: luck);
        // The point is kept because both taps must land on the same place, whatever the first one
        // does to the card.
        var point = _scene.PartOfCard(place, part).ScreenRect.Center;
        _scene.Player.Tap(point);
        _scene.Player.Tap(point);
        _scene.Game.RunUntil(() => !_scene.IsChoiceOpen, withinSeconds: 6);

        Assert.Equal((cards, ballsLeft), (Bought, _scene.Skills.ExperienceBalls));
        Assert.Contains("card-pick", _scene.Heard.Names);
    }

    [Fact]
    public void NothingIsBoughtUnseenOrUnpaid()
    {
        _scene.Offer(Offer, balls: 60, wait: 0.4f);
        // Taps before any time has passed since the offer. The card costs 50 of the 60 balls, so a
        // purchase here could not fail for want of balls, and an empty list shows that the early
        // tap was ignored.
        _scene.Player.Tap(_scene.PartOfCard(0, "price").ScreenRect.Center);
        _scene.Player.Tap(new(540, 1490));
        _scene.Run(3);
        // After the wait the tap counts, but this card costs 300, so it gives the no-money sound.
        _scene.Player.Press(_scene.PartOfCard(1, "card"));

        Assert.Empty(_scene.Purchases);
        Assert.Equal(60, _scene.Skills.ExperienceBalls);
        Assert.Contains("card-no-money", _scene.Heard.Names);
        Assert.False(_scene.Player.Sees("goOn"));
    }

    [Theory]
    [InlineData(Offer)]
    [InlineData("")]
    public void ThePlayerGoesOnWhenNothingCanBeTaken(string offer)
    {
        // 4 balls are less than the cheapest price of 50, and the empty offer has no cards to
        // take. The reroll must not change the balance either.
        _scene.Offer(offer, balls: 4);
        _scene.Player.Press("reroll");
        _scene.Player.Press("goOn");
        _scene.Game.RunUntil(() => !_scene.IsChoiceOpen, withinSeconds: 1);

        Assert.Equal(("", 4), (Bought, _scene.Skills.ExperienceBalls));
    }

    [Fact]
    public void RerollsCostBallsOrTheOneVideo()
    {
        _scene.Offer(Offer, balls: 200, videos: true);
        // Read before the press, since this is the price that the first reroll pays. The video one
        // adds to the count of refreshes but takes no balls.
        var left = 200 - _scene.Skills.GetRerollCost();
        _scene.Player.Press("reroll");
        _scene.Player.PressWhenReady("rerollVideo");
        _scene.Run(6);

        Assert.Equal((left, 2), (_scene.Skills.ExperienceBalls, _scene.Battle.GetNbRefreshButtonClicked()));
        Assert.Contains($"{left}", _scene.Player.VisibleTexts);
        Assert.False(_scene.Player.Sees("rerollVideo"));
    }

    [Fact]
    public void TakingAllComesAfterTheBreakAndFillsTheDeckForTheNextFight()
    {
        _scene.Offer(Offer, balls: 10, takeAll: true);
        _scene.Player.Press("takeAll");
        _scene.Run(2.8f);
        // Backs out during the break. Nothing is bought, and the later count of 1 shows that the
        // abandoned try isn't counted.
        _scene.Player.Back();
        _scene.Run(1);
        Assert.Empty(_scene.Purchases);

        _scene.Player.Press("takeAll");
        _scene.Game.RunUntil(() => !_scene.IsChoiceOpen, withinSeconds: 5);
        // Raises the start of the next fight by hand, after which the deck is expected to show the
        // cards.
        _scene.Game.Get<InGameEventsContainer>().OnStartWaveBattle();
        _scene.Run(1);
        Assert.Equal((Offer, 10, 1), (Bought, _scene.Skills.ExperienceBalls, _scene.Battle.GetAllSkillsForRVUsedCount()));
        Assert.Equal(["ya_twin_1", "ya_spirit_1", "ya_step_1"], Deck.Keys);
    }

    [Fact]
    public void OnlyTheCardsBehindAStatSwellWhenItActs()
    {
        _scene.Give("cm_eye he_rice cm_blood cm_eye");
        _scene.Run(1);
        // he_rice gets no place in the deck, and the second cm_eye gets a key numbered 2.
        // Triggering the critical chance must enlarge both cm_eye cards and leave cm_blood alone.
        _scene.Game.Get<IBattleDeckVFXService>().Trigger(_scene.Battle.GetPlayerUnitWithStats().StatsContainer.GetStat(SA.CritChance));
        _scene.Run(0.08f);

        Assert.Equal(["cm_eye_1", "cm_blood_1", "cm_eye_2"], Deck.Keys);
        Assert.Equal([true, false, true], Deck.Values.Select(card => card.Transform.LocalScale.X > 1));
    }

    [Fact]
    public void ACountFillsItsCardAndAFullOneDrainsToNothing()
    {
        _scene.Give("cm_eye");
        _scene.Standstill.Discard();
        var (effects, card) = (_scene.Game.Get<IBattleDeckVFXService>(), Deck["cm_eye_1"]);

        // 1 of 4 fills a quarter, 0.25. Reaching 4 of 4 starts over, so the fill ends at 0 and the
        // text at 0/4.
        effects.UpdateCounter("cm_eye_1", 1, 4);
        _scene.Run(0.6f);
        Assert.Equal(0.25f, card.CurrentFill, 0.01f);

        effects.UpdateCounter("cm_eye_1", 4, 4);
        _scene.Run(1);
        Assert.Equal(0, card.CurrentFill, 0.01f);
        Assert.Contains("0/4", _scene.Player.VisibleTexts);
    }

    [Fact]
    public void ThePauseStopsTimeAndAsksBeforeLeaving()
    {
        var clock = _scene.Game.World.Clock;
        _scene.Standstill.Discard();
        PressAndWait("pause");
        Assert.Equal(0, clock.TimeScale);
        PressAndWait("settings");
        BackAndWait();
        PressAndWait("leave");
        // Back closes the question about leaving and returns to the pause, where time still
        // stands; the next Back resumes the fight.
        BackAndWait();
        Assert.Equal(0, clock.TimeScale);
        BackAndWait();
        Assert.True(clock.TimeScale >= 1);

        PressAndWait("pause");
        PressAndWait("leave");
        PressAndWait("confirm");
        _scene.Game.ArriveAt(ScenesNames.MAIN_MENU);
        Assert.Equal(1, clock.TimeScale);
        Assert.False(_scene.Game.Get<IMainChapterService>().IsChapterLevelInProgress());

        void PressAndWait(string button)
        {
            _scene.Player.Press(button);
            _scene.Run(0.6f);
        }

        void BackAndWait()
        {
            _scene.Player.Back();
            _scene.Run(0.6f);
        }
    }

    [Fact]
    public void ADescriptionOpenedInAFightClosesOnceItCanHaveBeenRead()
    {
        _scene.Give("ya_twin");
        _scene.Run(1);
        _scene.Player.Press(Deck.Values.Single().GetComponent<Box>()!);
        _scene.Run(20);
        Assert.True(IsExplaining());

        // Time crawls again.
        _scene.Standstill.SetMultiplier(0.01f);
        _scene.Run(4);
        Assert.True(IsExplaining());
        // The bubble outlasts 20 seconds of standstill, then closes between 4 and 10 seconds after
        // time starts to crawl.
        _scene.Run(6);
        Assert.False(IsExplaining());

        bool IsExplaining() => _scene.Game.World.Find<TextWithTitleBubble>() != null;
    }

    [Theory]
    [InlineData("CritDamage", 30, "150% 180%")]
    [InlineData("Evasion", 120, "0% 90%")]
    [InlineData("DamageReduction", 20, "0% 36%")]
    [InlineData("DamageReduction", 150, "0% 92%")]
    [InlineData("LifeSteal", 0, "0%")]
    [InlineData("Health", 102.4f, "0 103")]
    public void ThePauseShowsWhatAStatAmountsTo(string stat, float gain, string shown)
    {
        var stats = new RuntimeStatsContainer();
        // Lowers damage received to 0.8, which the DamageReduction rows combine with their gain:
        // 20 gives 1 - 0.8 × 0.8 = 36%, and 150 held at 90 gives 1 - 0.1 × 0.8 = 92%.
        stats.AddModifier(SA.DamageReceivedMultiply, -20, StatModType.Flat);
        stats.AddModifier(StatAttribute.Parse(stat), gain, StatModType.Flat);

        var text = UIPauseStatItem.FormatValue(StatAttribute.Parse(stat), stats);

        // Strips the markup tags, so that the numbers are compared without their styling.
        Assert.Equal(shown, System.Text.RegularExpressions.Regex.Replace(text, "<.*?>", ""));
    }
}
