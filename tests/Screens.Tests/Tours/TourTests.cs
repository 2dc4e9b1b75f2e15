/*
 * Runs the tours as tests: their panels are read in the languages of `Looks`, left by Escape, and
 * pressed at random. Each walk starts a game of its own, and many run in parallel, so what they
 * share is kept in concurrent collections. `Chosen` picks the tours, and `OfEachTour` gathers the
 * faults of two of the tests, which report them together at the end instead of stopping at the
 * first.
 */
using System.Collections.Concurrent;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.UI.Events.InfiniteWaves;
using Brimvale.UI.FightPanel;
using Brimvale.UI.MainMenu;
using Brimvale.UI.Panels;

namespace Brimvale.Screens.Tests.Tours;

public sealed class TourTests
{
    const int WildMoves = 40;
    /// <summary>
    /// Counted on the world's clock, so the automatic player has time to act between two escapes.
    /// </summary>
    const int FramesBetweenEscapes = 90;
    const int EscapesToLeave = 6;

    /// <summary>Panels that no walk can meet, by their names.</summary>
    static readonly string[] OutOfReach =
    [
        "ForceUpdatePanel", // ends the game: see ForceUpdateTests
        "UIDiamondsShopTapjoyPanel", // stands in the shop only with an offerwall, which the desktop hasn't

        // A league match lasts too long for a walk: MatchScreenTests plays it and reads these in all languages.
        "PantheonRevealSkillsPanel", "UIPantheonBattleTutorialPanel", "UIPantheonFriendlyWinPanel", "UIPantheonLaneEmptyPanel",
        "UIPantheonLosePanel", "UIPantheonWinPanel",
    ];

    /// <summary>
    /// Home has nowhere to go back to, a battle is neither resumed nor given up by a slip, and the pause of a league match belongs to its
    /// lane.
    /// </summary>
    static readonly Type[] StayPanels =
        [typeof(FightPanel), typeof(ResumeBattlePanel), typeof(InfiniteWavesResumeBattlePanel), typeof(UIPantheonMainBattlePanel)];

    /// <summary>
    /// Only names are handed to the theory; the test looks its tour up again.
    /// </summary>
    public static TheoryData<string> Tours => [.. Chosen().Select(tour => tour.Name)];

    public static TheoryData<LanguageCode> Languages => [.. Looks.Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryPanelIsReachedAndSoundsAndHoldsItsTexts(LanguageCode language)
    {
        var seen = new ConcurrentBag<Type>();
        var faults = OfEachTour((name, tour) =>
        {
            using var inspection = new Inspection(name, tour, language);
            inspection.Walk();
            foreach (var panel in inspection.Panels) seen.Add(panel);
            return inspection.Faults;
        });
        // Only a run of all tours can tell that a panel is never opened; with a selection this
        // check is left out.
        if (Looks.Tours is []) faults.AddRange(PanelClasses().Except(seen)
            .Where(panel => !OutOfReach.Contains(panel.Name)).Select(panel => $"no tour opens {panel.FullName}"));

        Assert.True(faults.Count == 0, string.Join('\n', faults.Order()));
    }

    [Fact]
    public void EveryScreenLeavesByEscape()
    {
        // A panel is left once, wherever it is met first; each time takes a new game.
        var left = new ConcurrentDictionary<Type, bool>();
        var faults = OfEachTour((_, tour) =>
        {
            var stuck = new List<string>();
            // Filled by the first pass, which walks the whole tour and notes the top panel at each
            // stop. The later, shorter walks use it to see beforehand whether they are needed.
            Type[] tops = [];
            // Goes from the last stop to the first. If three stops show panels A, B and A, the
            // first pass tests A at the third, the next walks two stops in a new game and tests B,
            // and the last is skipped because A is done.
            for (var last = tour.Stops.Length - 1; last >= 0; last--)
            {
                if (tops.Length > last && left.ContainsKey(tops[last])) continue;

                using var game = tour.Start();
                var passed = Array.ConvertAll(tour.Stops[..(last + 1)], stop =>
                {
                    Tour.GoTo(stop, game);
                    return TopPanel(game).GetType();
                });
                if (tops is []) tops = passed;
                // `TryAdd` lets just one of the parallel tours test a panel. It stands first so
                // that the panels that stay are noted as well, and no later walk is spent on them.
                if (left.TryAdd(tops[last], true) && !StayPanels.Contains(tops[last]) && !LeavesByEscape(game))
                    stuck.Add($"{tour.Stops[last].Screen}: {tops[last].Name}");
            }

            return stuck;
        });

        Assert.True(faults.Count == 0, string.Join('\n', faults.Order()));
    }

    [Theory]
    [MemberData(nameof(Tours))]
    public void AfterWildPressingOnAnyScreenThePlayerStillGetsToAFight(string name)
    {
        var tour = Tour.All()[name];
        // Each stop gets its own game, and its index is the seed, so the random choices start from
        // the same seed in the next run.
        Parallel.For(0, tour.Stops.Length, last =>
        {
            using var game = tour.Start();
            foreach (var stop in tour.Stops[..(last + 1)]) Tour.GoTo(stop, game);

            List<string> moves = [$"{tour.Stops[last].Screen}:"];
            // The exception is caught so that the message can list the moves that led to it.
            var failure = Record.Exception(() => RaveAndRecover(game, new SeededRandom(last), moves));
            Assert.True(failure == null, $"{string.Join(' ', moves)}\n{failure}");
        });
    }

    /// <summary>
    /// With no selection all tours are taken. An unknown name throws, though only when the sequence
    /// is read.
    /// </summary>
    internal static IEnumerable<(string Name, Tour Tour)> Chosen()
    {
        var tours = Tour.All();
        return (Looks.Tours is [] ? [.. tours.Keys] : Looks.Tours).Select(name => (name, tours[name]));
    }

    /// <summary>
    /// An exception becomes a fault under the tour's name, so one broken tour doesn't hide the
    /// results of the others. The faults are read after `inspect` has returned, when its games are
    /// already disposed.
    /// </summary>
    static List<string> OfEachTour(Func<string, Tour, IEnumerable<string>> inspect)
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Chosen(), tour =>
        {
            try
            {
                foreach (var fault in inspect(tour.Name, tour.Tour)) faults.Add(fault);
            }
            catch (Exception failure)
            {
                faults.Add($"{tour.Name}: {failure}");
            }
        });
        return [.. faults];
    }

    /// <summary>
    /// Starts from the templates, so a panel class without one isn't asked for. `Distinct` is there
    /// because two templates can have the same class at their root.
    /// </summary>
    static IEnumerable<Type> PanelClasses() => new ContentCatalog(ContentFolder.Locate()).TemplatesOf(typeof(AUIPanel))
        .SelectMany(template => template.RootComponents).Where(type => type.IsSubclassOf(typeof(AUIPanel))).Distinct();

    static IUIPanel TopPanel(TestGame game) => ((UIPanelService)game.Get<IPanelService>()).TopPanel;

    // The first presses may only hurry what is being shown.
    static bool LeavesByEscape(TestGame game)
    {
        // Both are remembered, since Escape may close the panel or change the scene; either counts
        // as leaving.
        var (scene, panel) = (game.Scene, TopPanel(game));
        for (var presses = 0; presses < EscapesToLeave && game.Scene == scene && TopPanel(game) == panel; presses++)
        {
            game.Player.Back();
            game.World.Run(1);
        }

        return game.Scene != scene || TopPanel(game) != panel;
    }

    static void RaveAndRecover(TestGame game, IRandom random, List<string> moves)
    {
        var monkey = new Monkey(game, random, moves.Add);
        for (var move = 0; move < WildMoves; move++)
        {
            monkey.Act();
            for (var frames = random.Next(20); frames > 0; frames--) game.World.Step();
            // Checked after each move, so that the last move in the list is the one after which
            // the error showed.
            game.ThrowOnErrors();
        }

        using var player = new AutoPlayer(game);
        game.RunUntil(() =>
        {
            player.MoveOn();
            // Helps only while the automatic player has no state, and then on frames 90, 180 and
            // so on: to the fight tab if it can be pressed, otherwise one step back. Going back at
            // each frame could close panels before the player can use them.
            if (player.State == null && game.World.Clock.Frame % FramesBetweenEscapes == 0)
            {
                if (game.Player.CanPress("fightTab")) game.Player.Press("fightTab");
                else game.Player.Back();
            }

            // Reaching a fight is the proof that the wild presses left the game playable; it has
            // 300 seconds for that.
            return player.State is FightState;
        }, withinSeconds: 300);
    }
}
