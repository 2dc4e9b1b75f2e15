using BenchmarkDotNet.Attributes;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Platform;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Testing;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Benchmarks;

/// <summary>
/// The fullest fight there is, at 540x960: two lanes with a boss, seven soldiers, three pets and all seven tools each. A frame, stepped and
/// drawn, must fit in 16 ms on software OpenGL.
/// </summary>
public class LeagueMatchBenchmarks
{
    TestGame _game;
    Offscreen _offscreen;

    [GlobalSetup]
    public void Enter()
    {
        _offscreen = new Offscreen();
        _game = new TestGame(bind: NobodyElse.Bind).WithTeam("Pip 60", "Huff 60", "Earl 60").AtChapter(13);
        _game.World.Screen.Resize(540, 960);
        var match = _game.InLeagueMatch();
        _game.RunUntil(() => match.CurrentState is PantheonFightState);
        match.FillBothLanes();
        foreach (var lane in (IPantheonLaneLevelBehaviour[])[match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour])
        {
            var tools = match.GetAllHexCards().Where(card => card.GetSkillCategory() == SkillCategory.HexTool)
                .DistinctBy(card => card.GetDefinitionId());
            foreach (var tool in tools) lane.PantheonPlayerSkills.BuySkills(new BuySkillsData([tool], BallsToPay: 0));
        }

        _game.RunUntil(() => match.WaveNumber == 2 && match.CurrentState is PantheonFightState, withinSeconds: 200);
        foreach (var lane in (IPantheonLaneLevelBehaviour[])[match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour])
        {
            // The fight must not end while it is measured.
            foreach (var soldier in lane.UnitsContainer.EnemyUnits)
            {
                soldier.SetStat(SA.Health, 1e9f);
                soldier.SetStat(SA.CurrentHealth, 1e9f);
            }
        }
    }

    [Benchmark]
    public void FrameOfTheFullestMatch()
    {
        _game.World.Step();
        _offscreen.Draw(_game.World);
    }

    [GlobalCleanup]
    public void Leave()
    {
        _offscreen.Dispose();
        _game.Dispose();
    }
}
