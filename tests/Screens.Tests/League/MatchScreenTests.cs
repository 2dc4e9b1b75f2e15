using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Screens.Tests.League;

public sealed class MatchScreenTests
{
    [Fact]
    public void TheCourseOfAMatch()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        game.World.Run(1.5f);
        game.World.Snap("match-fight");
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState, 200);
        game.World.Run(2);
        game.World.Snap("match-choice");
        game.Player.Press("card");
        game.World.Run(0.6f);
        game.World.Snap("match-picked");
        game.RunUntil(() => match.OpponentLaneLevelBehaviour is PantheonLaneLevelBehaviour { CurrentState: LaneSelectSkillState }, 10);
        game.World.Run(0.8f);
        game.World.Snap("match-answer");
        game.RunUntil(() => match.CurrentState is PantheonFightState, 200);
        game.World.Run(1);
        game.World.Snap("match-fight-2");
        game.Player.Press("toggle");
        game.World.Run(1);
        game.World.Snap("match-tray");
    }
}
