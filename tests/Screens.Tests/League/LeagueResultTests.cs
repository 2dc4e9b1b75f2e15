/*
 * Checks what a league match leaves behind: its entry in the history, the lesson of the first
 * match, and a campaign that stays as it was. Play waits for an active fight, applies a list of
 * events in order and returns to the main menu, where the services are asked for the outcome. Both
 * heroes are made to fall directly, so the order of the falls is exact.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Pantheon;
using Newtonsoft.Json.Linq;

namespace Brimvale.Screens.Tests.League;

public sealed class LeagueResultTests : IDisposable
{
    readonly TestGame _game = new TestGame().AtChapter(13);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The events happen from left to right and the first one settles the match. In "rival player"
    /// the opponent falls first, so it is a win, and the player's own fall only ends the victory
    /// waves after one. "player rival" is a loss in wave 1 whatever comes after.
    /// </summary>
    [Theory]
    [InlineData("leave", false, 0, 1)]
    [InlineData("player", false, 0, 1)]
    [InlineData("player rival", false, 0, 1)]
    [InlineData("rival leave", true, 1, 0)]
    [InlineData("rival player", true, 1, 0)]
    public void TheFirstFallDecides(string events, bool isWin, int victoryWaves, int losingWave)
    {
        Play(_game.InLeagueMatch(), events);
        var record = Assert.Single(_game.Get<IPantheonSeasonService>().DebugGetMatchHistory());
        Assert.Equal((isWin, victoryWaves, losingWave), (record.IsWin, record.VictoryWaves, record.LosingWave));
    }

    /// <summary>
    /// Leaving doesn't complete the lesson, but falling does, even without a win. In no case does
    /// the first match enter the history.
    /// </summary>
    [Theory]
    [InlineData("leave", false)]
    [InlineData("player", true)]
    [InlineData("rival player", true)]
    public void AFirstMatchThatWasPlayedToItsEndIsNotPlayedAgain(string events, bool isDone)
    {
        Play(_game.InLeagueMatch(isFirst: true), events);
        Assert.Equal(isDone, _game.Get<ITutorialService>().GetPantheonGameplayCompleted());
        Assert.Empty(_game.Get<IPantheonSeasonService>().DebugGetMatchHistory());
    }

    [Fact]
    public void AMatchChangesNothingOfTheCampaign()
    {
        // Must be read before the match starts, as it is the state to compare with.
        var before = ReadCampaign();
        var match = _game.InLeagueMatch();
        _game.RunUntil(() => match.IsOver, withinSeconds: 900);
        GoHome();
        Assert.Equal(before, ReadCampaign());
    }

    void Play(PantheonBattleLevelBehaviour match, string events)
    {
        // The condition also taps lessons away, since those of a first match would otherwise keep
        // the fight from starting. It waits for the lane's wave as well as for the match's state.
        _game.RunUntil(() =>
        {
            if (_game.Player.Sees("Click to go on")) _game.Player.Tap(new(540, 1900));
            return match.CurrentState is PantheonFightState && match.PlayerLaneLevelBehaviour.IsWaveActive;
        });
        foreach (var each in events.Split(' '))
        {
            if (each == "leave") match.PlayerLaneLevelBehaviour.LeaveBattle();
            else Fell(each == "player" ? match.PlayerLaneLevelBehaviour : match.OpponentLaneLevelBehaviour);
            // Half a second lets the match take in one event before the next, so two falls don't
            // count as one moment.
            _game.World.Run(0.5f);
        }

        GoHome();
    }

    void GoHome()
    {
        _game.RunUntil(() =>
        {
            if (_game.Player.CanPress("continue")) _game.Player.Press("continue");
            return _game.Scene == ScenesNames.MAIN_MENU;
        });
        _game.ArriveAt(ScenesNames.MAIN_MENU);
    }

    /// <summary>
    /// Compares the saved data as text, limited to entries whose names contain "Chapter" or
    /// "Statistic". Other entries may change in a match.
    /// </summary>
    string ReadCampaign()
    {
        var saves = JObject.Parse(_game.Get<IDataHandler>().SerializeDataToJson());
        return string.Join('\n', saves.Properties().Where(saved => saved.Name.Contains("Chapter") || saved.Name.Contains("Statistic")));
    }

    static void Fell(IPantheonLaneLevelBehaviour lane) => lane.PlayerBehavior.GetAttackable().Die(shouldApplyDeathEffects: false);
}
