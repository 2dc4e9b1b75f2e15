/*
 * Walks the league from its gate to the search for an opponent. `Tour.GoTo` runs a stop's Before
 * and then its presses, all in one game, so the stops lean on each other: `ComeBeforeTheGate`
 * prepares the entrance, and `Enter` marks the lessons as done before the tab is opened again.
 * Several panels are opened through the panel service instead of by a button. Moving a stop can
 * break those after it, since their presses name buttons of what it left open.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Players;
using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Tours;

public sealed class LeagueTour : Tour
{
    public override Stop[] Stops =>
    [
        new("league-gate", "leagueTab", ComeBeforeTheGate),
        new("league-intro", Before: game => game.Get<IPanelService>().Open<IUIPantheonFTUEIntroPanel>()),
        new("league-intro-3", "next next"),
        new("league", "next fightTab leagueTab", Enter, Seconds: 2),
        new("league-badges", "toLeaguesList", Seconds: 2),
        new("league-door", "next", Seconds: 1),
        new("league-rewards", "rewards"),
        new("league-help", "Escape help"),
        new("league-rankings", "close back rankings"),
        new("league-heroes", "back chooseHero"),
        new("league-friendly", "friendly"),
        new("league-home", "back close"),
        new("league-no-answer", Before: game => game.Get<IPanelService>().Open<IUIPantheonLostConnectionView>()),
        new("league-season-over", Before: ShowTheSeasonsEnd),
        new("league-countdown", Before: game =>
            game.Get<IPanelService>().Open<IUIPantheonMatchmakingCountdownPanel>(new UIPantheonMatchmakingCountdownPanelData())),
        new("league-search", "claim close playLeague"),
    ];

    /// <summary>
    /// Replaces the base's 3: `Start` brings the game home with 24 chapters won before the first
    /// stop.
    /// </summary>
    protected override int ChaptersWon => 24;

    static void ComeBeforeTheGate(TestGame game)
    {
        game.Get<ITutorialService>().SetPantheonStartCollectingStarsCompleted(true);
        game.Get<IYellowStarsService>().SetAmount(1840);
        game.Get<IPlayerInfoService>().SetPlayerName("R0");
    }

    /// <summary>
    /// Runs before the presses of "league", so switch, lessons and score are in place when fightTab
    /// and leagueTab leave the tab and enter it anew.
    /// </summary>
    static void Enter(TestGame game)
    {
        game.Get<GameConfig>().PantheonConfig.IsEnabled = true;
        var tutorial = game.Get<ITutorialService>();
        tutorial.SetPantheonIntroCompleted(true);
        tutorial.SetPantheonEnterGameplayCompleted(true);
        tutorial.SetPantheonGameplayCompleted(true);
        game.Get<IPantheonSeasonService>().SetScore(2715);
    }

    /// <summary>
    /// Needs a current league, whose name the panel gets; 14 and 3 are set here, not read from the
    /// season.
    /// </summary>
    static void ShowTheSeasonsEnd(TestGame game) => game.Get<IPanelService>().Open<IUIPantheonSeasonEndedPanel>(
        new UIPantheonSeasonEndedPanelData(null, game.Get<IPantheonSeasonService>().CurrentLeagueItem!.Name, 14, 3, HasReward: true));
}
