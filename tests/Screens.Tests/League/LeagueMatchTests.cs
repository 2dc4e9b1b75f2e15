using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Screens.Tests.League;

public sealed class LeagueMatchTests
{
    [Fact]
    public void AMatchRunsFromStartToResult()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        game.World.Run(3);
        game.World.Snap("league-fight");
        var last = "";
        game.RunUntil(() =>
        {
            var now = $"{match.CurrentState?.GetType().Name} wave {match.WaveNumber} bonus {match.IsBonusWave}";
            if (now != last) Console.WriteLine($"{game.World.Clock.RealTime:F1} {last = now}");
            return match.IsOver;
        }, 900);
        game.World.Snap("league-end");
        game.ArriveAt(ScenesNames.MAIN_MENU);
    }
}
