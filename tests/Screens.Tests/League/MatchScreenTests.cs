/*
 * Plays league matches on the screen, takes pictures at each stage and checks texts, energy and
 * the order of events. Most tests enter a match, use Fight to wait for the next fight and then
 * press cards or make one side lose directly to reach the stage they need. Proofread tries each
 * language on the screen that is open and goes back to English, because later steps look for
 * English texts. The helpers at the end keep no state, so all of it lives in each test's own game.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Cheats;
using Brimvale.UI.BubblePopups;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.League;

public sealed class MatchScreenTests
{
    [Fact]
    public void TheCourseOfAMatch()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        Fight(game, match);
        game.World.Run(1.5f);
        game.World.Snap("match-fight");
        // Back has to open the pause, or there would be no button to resume with.
        game.Player.Back();
        game.Player.PressWhenReady("resume");
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
        game.World.Run(2);
        game.World.Snap("match-choice");
        // The same choice is drawn again in a wide and a tall window, as its cards must find room
        // in both.
        game.World.Snap("match-choice-wide", 1280, 720);
        game.World.Snap("match-choice-tall", 540, 1200);
        Proofread(game);
        game.Player.Press("card");
        game.World.Run(0.6f);
        game.World.Snap("match-picked");
        // The opponent chooses after the player. Its state is only reachable through the class,
        // hence the pattern, which simply doesn't match for another kind of lane.
        game.RunUntil(() => match.OpponentLaneLevelBehaviour is PantheonLaneLevelBehaviour { CurrentState: LaneSelectSkillState }, 10);
        game.World.Run(0.8f);
        game.World.Snap("match-answer");
        Fight(game, match);
        game.World.Run(1);
        game.World.Snap("match-fight-2");
        game.Player.Press("toggle");
        game.World.Run(1);
        game.World.Snap("match-tray");
        // The second press closes the tray again, so it doesn't lie over the steps that follow.
        game.Player.Press("toggle");

        // Heroes' cards come with the fifth wave.
        new LeaguePlayer(game).PlayUntil(() => match.WaveNumber == 4 && match.CurrentState is PantheonFightState);
        // By the fourth wave a hex has been picked, and the helper needs one on show.
        ExplainAHex(game);
        game.RunUntil(() => match.WaveNumber == 5 && match.CurrentState is PantheonSelectSkillState, 200);
        game.World.Run(2);
        game.World.Snap("match-heroes-cards");
        Assert.Contains("PICK A CARD", game.Player.VisibleTexts);
        Assert.Empty(game.Player.OverflowingTexts);

        // Kept before the reroll, whose price is the one ball that the check below expects to be
        // missing.
        var energy = match.PlayerLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls;
        game.Player.Press("reroll");
        game.World.Run(0.2f);
        game.Player.Tap(new(540, 1526));
        game.World.Run(2);
        Assert.Equal(energy - 1, match.PlayerLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls);
        Assert.False(game.Player.CanPress("reroll"));
        game.World.Run(13);
        game.World.Snap("match-last-seconds");
        game.Player.Press("pause");
        // Longer than the choice has left to run: if the pause didn't hold its clock, the fight
        // would have begun by now.
        game.World.Run(30);
        game.World.Snap("match-pause");
        Assert.IsType<PantheonSelectSkillState>(match.CurrentState);
        game.Player.Press("resume");
        // No card is pressed after the pause, so the match must move on by itself when the time is
        // up.
        game.RunUntil(() => match.CurrentState is PantheonFightState, 30);
    }

    [Fact]
    public void AWinIsFollowedByVictoryWavesAndItsGlory()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        Fight(game, match);
        // Makes the opponent lose, which wins the match but doesn't end it: the victory waves come
        // first.
        match.OpponentLaneLevelBehaviour.GotoLoseStateImmediate();
        game.RunUntil(match.OpponentLaneLevelBehaviour.IsInLoseState);
        game.World.Run(1);
        game.World.Snap("match-won-cover");
        game.RunUntil(() => match.IsBonusWave && match.CurrentState is PantheonFightState);
        game.World.Run(1);
        game.World.Snap("match-victory-1");
        game.RunUntil(() => match.WaveNumber == 2 && match.CurrentState is PantheonFightState);
        game.World.Run(1.5f);
        game.World.Snap("match-victory-2");
        // Only the player's own fall ends the victory waves and leads to the new league and the
        // result.
        match.PlayerLaneLevelBehaviour.GotoLoseStateImmediate();
        game.RunUntil(() => game.Player.Sees("NEW LEAGUE!"), 100);
        game.World.Run(1.2f);
        game.World.Snap("match-new-league");
        game.RunUntil(() => game.Player.CanPress("continue"), 100);
        game.World.Run(1);
        game.World.Snap("match-win");
        Proofread(game);
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
    }

    [Fact]
    public void ALossSaysWhatItCost()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        Fight(game, match);
        match.PlayerLaneLevelBehaviour.GotoLoseStateImmediate();
        // Waits for the lane to be in its lost state, so that the picture shows the cover and not
        // the fight.
        game.RunUntil(match.PlayerLaneLevelBehaviour.IsInLoseState);
        game.World.Run(0.6f);
        game.World.Snap("match-lost-cover");
        game.RunUntil(() => game.Player.CanPress("continue"), 100);
        game.World.Run(1);
        game.World.Snap("match-lose");
        Proofread(game);
    }

    [Fact]
    public void ALossShowsTheGloryOfItsSeasonAlsoWhenTheNextHasBegun()
    {
        using var game = new TestGame().AtChapter(13);
        var season = game.Get<IPantheonSeasonService>();
        // The score has to be set before the match, so that the loss has something to take away
        // and the wait below can see it fall.
        season.SetScore(2500);
        var match = game.InLeagueMatch();
        Fight(game, match);
        match.PlayerLaneLevelBehaviour.GotoLoseStateImmediate();
        game.RunUntil(() => season.Score < 2500, 100);
        // Score and badge are kept after the loss has been counted and before the season changes.
        // These are the values that the result must show.
        var (score, badge) = (season.Score, season.CurrentLeagueItem!.Icon);

        season.ProcessSeasonReset();
        // Makes sure that the reset changed something. If both seasons looked the same, the last
        // two checks would pass whichever of them was shown.
        Assert.NotEqual((score, badge), (season.Score, season.CurrentLeagueItem!.Icon));
        game.RunUntil(() => game.Player.CanPress("continue"), 100);
        game.World.Run(1);
        Assert.Contains($"{score}", game.Player.VisibleTexts);
        Assert.Equal(badge, game.Player.Find<Image>("badge").Sprite);
    }

    [Fact]
    public void TheFirstMatchTeachesNineLessonsInOrder()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch(isFirst: true);
        var lessons = new List<string>();
        // Goes on until the match counts as completed and at least nine lessons were seen. A
        // lesson too many also lands in the list and fails the comparison of names.
        while (!game.Get<ITutorialService>().GetPantheonGameplayCompleted() || lessons.Count < 9)
        {
            game.RunUntil(() => View(game) != null, 300);
            var view = View(game)!;
            game.World.Run(0.5f);
            lessons.Add(view.Object.Name);
            game.World.Snap($"match-lesson-{lessons.Count}-{view.Object.Name}");
            Proofread(game);
            // This lesson asks for a card and is answered with one. The others go away with a tap.
            if (view.Object.Name == "choice") game.Player.Press("card");
            else game.Player.Tap(new(540, 1900));
            // The lesson on victory appears only once the opponent has lost, so that is brought
            // about as soon as the one before it is through.
            if (view.Object.Name == "energy") match.OpponentLaneLevelBehaviour.GotoLoseStateImmediate();
            // Waits until the view has gone, or the next round would find it again and count the
            // same lesson twice.
            game.RunUntil(() => !view.Object.ActiveInHierarchy, 5);
        }

        Assert.Equal("labels rules choice allies foes power armies energy victory", string.Join(' ', lessons));
    }

    [Fact]
    public void InAFriendlyMatchOnePersonPicksForBoth()
    {
        using var game = new TestGame().AtChapter(13);
        // The mode is set before the match is entered, since the match is built for it.
        game.Get<IPantheonService>().SetCurrentGameMode(EPantheonGameModeType.Friendly);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
        var rival = (PantheonLaneLevelBehaviour)match.OpponentLaneLevelBehaviour;
        game.World.Run(2);
        game.Player.Press("card");
        game.RunUntil(() => rival.CurrentState is LaneSelectSkillState, 10);
        game.World.Run(2);
        game.World.Snap("match-friendly-choice");
        // The first press picked for the player. This one comes while the opponent's lane is
        // choosing, so it picks for the opponent.
        game.Player.Press("card");
        Fight(game, match);
        // Exactly one hex in the opponent's lane shows that the second press counted there and
        // that nothing was picked on top of it.
        Assert.Single(rival.PantheonLaneBattleService.GetAcquiredSkillCardIds(), id => id.StartsWith("hx_"));

        rival.GotoLoseStateImmediate();
        game.RunUntil(() => game.Player.CanPress("continue"), 100);
        game.World.Run(1);
        game.World.Snap("match-friendly-win");
        Proofread(game);
    }

    [Fact]
    public void AWholeOfferIsHadForAVideoAndAllEnergyAndTheOpponentFollowsSuit()
    {
        using var game = new TestGame().AtChapter(13);
        // These settings come before the match, and the whole offer is forced, so that the test
        // doesn't depend on chance.
        game.Get<GameConfig>().PantheonConfig.RVEnabled = true;
        game.Get<IAdsService>().SetSuperPremium(true);
        var match = game.InLeagueMatch();
        var (own, rival) = (match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour);
        own.PantheonPlayerSkills.ForceRVTakeAll = true;
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
        game.World.Run(2);
        game.World.Snap("match-whole-offer");
        Assert.False(game.Player.CanPress("reroll"));
        game.Player.Press("takeAll");
        // Waits for the counter and not for the press, as the energy is taken only when the offer
        // has been granted.
        game.RunUntil(() => own.PantheonPlayerSkills.TakeAllRvUsedCount == 1, 5);
        Assert.Equal(0, own.PantheonPlayerSkills.ExperienceBalls);
        game.World.Run(0.8f);
        game.World.Snap("match-whole-offer-taken");
        Fight(game, match);
        Assert.Equal(3, Hexes(own).Count);

        // Each card must still be possible after those before it: an army stays within its eight places.
        rival.PlayerBehavior.Stats.SetAttribute(SA.PantheonStats.MeleeEnemiesToSpawn, 6);
        game.World.Run(0.3f);
        var boots = match.GetAllHexCards().First(card => card.GetDefinitionId() == "hx_boots");
        // The three cards are announced as one purchase and then bought one at a time, the way a
        // whole offer arrives. Only the first carries the mark of the offer.
        own.PantheonPlayerSkills.CacheSelectedSkillsForPurchaseData(new BuySkillsData([boots, boots, boots], 0, IsGetAllForRV: true));
        for (var i = 0; i < 3; i++)
        {
            own.PantheonPlayerSkills.BuySkills(new BuySkillsData([boots], 0, IsGetAllForRV: i == 0));
            game.World.Run(0.3f);
        }

        // Six troops were set before, and three cards are bought on top. The count must end at
        // exactly eight, so what no longer fits may not be added.
        Assert.Equal(8, (int)rival.PlayerBehavior.GetStat(SA.PantheonStats.SpawnedEnemiesCounter));

        // Nothing is forced for the player from here on, so the opponent has to take its offer by
        // itself. The limit of nine waves ends the game if it never does, and the check then
        // fails.
        own.PantheonPlayerSkills.ForceRVTakeAll = false;
        new LeaguePlayer(game).PlayUntil(() => rival.PantheonPlayerSkills.TakeAllRvUsedCount > 0 || match.WaveNumber > 9);
        Assert.Equal(1, rival.PantheonPlayerSkills.TakeAllRvUsedCount);
    }

    [Fact]
    public void BothPurchasesCanBeTurnedUpSideBySide()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        Fight(game, match);
        var (own, rival) = (match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour);
        var boots = match.GetAllHexCards().First(card => card.GetDefinitionId() == "hx_boots");
        // Set by the panel's own callback, which shows that it closes by itself, without a press.
        var isClosed = false;
        game.Get<IPanelService>().Open<PantheonRevealSkillsPanel>(new PantheonRevealSkillsPanelData
        {
            OnClose = () => isClosed = true,
            PlayerBuySkillsData = new BuySkillsData([boots], 0),
            PlayerInstantiator = MakerOf(own),
            BotInstantiator = MakerOf(rival),
            PlayerPantheonPlayerSkills = own.PantheonPlayerSkills,
            BotPantheonPlayerSkills = rival.PantheonPlayerSkills,
            PlayerPantheonLaneBattleService = own.PantheonLaneBattleService,
            BotPantheonLaneBattleService = rival.PantheonLaneBattleService,
        });
        game.World.Run(0.8f);
        game.World.Snap("match-reveal");
        game.RunUntil(() => isClosed, 10);
        // Only the player's purchase was handed to the panel, so the card must arrive in that lane
        // and none in the other.
        Assert.Equal(["hx_boots"], Hexes(own));
        Assert.Empty(Hexes(rival));

        // Troops are hexes, too.
        Assert.Single(game.World.FindAll<UIActivatedHexCardSlot>(), slot => slot.Object.FindChild("card")!.ActiveSelf);

        // Each lane has a container of its own. Objects made by its instantiator get that lane's
        // services and not the other's. The cast is needed because GetComponent belongs to
        // Component and not to the lane's interface.
        static IInstantiator MakerOf(IPantheonLaneLevelBehaviour lane) =>
            ((Component)lane).GetComponent<NestedContainer>()!.Container.Resolve<IInstantiator>();
    }

    [Fact]
    public void DevelopersPickAnyCard()
    {
        using var game = new TestGame().AtChapter(13);
        // Set before the match begins, so that the choice offers the button for cheats.
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
        game.World.Run(2);
        game.Player.Press("cheatCard");
        // Narrows the list to one card, so that "Pick" can only mean that one.
        game.Player.Type("porridge");
        game.World.Snap("match-cheats");
        game.Player.Press("Pick");
        Fight(game, match);
        Assert.Equal(["hx_porridge"], Hexes(match.PlayerLaneLevelBehaviour));
    }

    /// <summary>
    /// Presses the first hex on show and checks the bubble that explains it. The width must lie
    /// between 200 and 700, so the text is neither squeezed into a column nor stretched in one
    /// line. The bubble has to go by itself within ten seconds, and the wait keeps it from covering
    /// what comes next.
    /// </summary>
    static void ExplainAHex(TestGame game)
    {
        game.World.Run(1);
        var slot = game.World.FindAll<UIActivatedHexCardSlot>().First(slot => slot.Object.FindChild("card")!.ActiveInHierarchy);
        game.Player.Press(slot.GetComponent<Box>()!);
        game.World.Run(0.5f);
        game.World.Snap("match-hex-bubble");
        var text = game.World.Find<TextWithTitleAndSubtitleBubble>()!.Object.FindChild("text")!.GetComponent<Box>()!;
        Assert.InRange(text.ScreenRect.Width, 200, 700);
        game.RunUntil(() => game.World.Find<TextWithTitleAndSubtitleBubble>() == null, withinSeconds: 10);
    }

    /// <summary>
    /// Keeps the order and any repeats. The prefix leaves out other acquired cards, so the tests
    /// can count hexes alone.
    /// </summary>
    static List<string> Hexes(IPantheonLaneLevelBehaviour lane) =>
        [.. lane.PantheonLaneBattleService.GetAcquiredSkillCardIds().Where(id => id.StartsWith("hx_"))];

    /// <summary>Every text that is seen fits in every language.</summary>
    static void Proofread(TestGame game)
    {
        // The language changes on the open screen, and one step lets the texts be laid out anew
        // before they are measured. The first language with a text that doesn't fit ends the test
        // and names it. Otherwise English returns.
        var localization = game.Get<ILocalizationService>();
        foreach (var language in Enum.GetValues<LanguageCode>())
        {
            localization.SetCurrentLanguageCode(language);
            game.World.Step();
            var overflowing = string.Join(", ", game.Player.OverflowingTexts);
            if (overflowing != "") Assert.Fail($"{language}: {overflowing}");
        }

        localization.SetCurrentLanguageCode(LanguageCode.English);
        game.World.Step();
    }

    /// <summary>
    /// Null while no lesson is on screen, which is what the loop of lessons waits on.
    /// </summary>
    static UIPantheonBattleTutorialStepView? View(TestGame game) =>
        game.World.Roots.SelectMany(root => root.GetComponentsInChildren<UIPantheonBattleTutorialStepView>()).FirstOrDefault();

    /// <summary>
    /// Returns at once if a fight is already on. A caller that wants the next fight must first have
    /// left the current one.
    /// </summary>
    static void Fight(TestGame game, PantheonBattleLevelBehaviour match) =>
        game.RunUntil(() => match.CurrentState is PantheonFightState, 200);
}
