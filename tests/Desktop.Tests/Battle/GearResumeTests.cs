/*
 * Compares what a hero carries before his game is closed with what he carries once the same saves
 * are loaded and the same phase of the same wave is reached. QuitIn does one such round and leaves
 * the resumed game in the fields, so the next round starts from a battle that was itself resumed,
 * and a bonus gained or lost on the way is caught. The snapshots are plain text and outlive the
 * game they were taken from.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Units;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Desktop.Tests.Battle;

/// <summary>A hero in a full S-grade set whose game is closed again and again, and started on the same saves.</summary>
public sealed class GearResumeTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    TestGame _game;
    AutoPlayer _player;

    /// <summary>
    /// Looked up at each use, because _game is replaced with each restart.
    /// </summary>
    IMainChaptersBattleService Battle => _game.Get<IMainChaptersBattleService>();

    UnitsContainer Units => _game.Get<UnitsContainer>();

    [Theory]
    [InlineData("quarry")]
    [InlineData("heron")]
    [InlineData("briar")]
    [InlineData("abbey")]
    [InlineData("hive")]
    public void HeHasNeitherMoreNorFewerBonusesWhereverHeQuits(string set)
    {
        _game = new TestGame(dataFolder: _folder.Path).InChapter(40, gear: $"{set}+3:mythic");
        _player = new AutoPlayer(_game);

        foreach (var wave in (int[])[2, 9])
        {
            QuitIn<ThrowBallsState>(wave, Bonuses);
            QuitIn<SelectSkillState>(wave, Bonuses);
            QuitIn<FightState>(wave, BonusesAfterEachHit);
        }
    }

    public void Dispose()
    {
        Close();
        _folder.Dispose();
    }

    void QuitIn<TPhase>(int wave, Func<List<string>> observe) where TPhase : RoutineState
    {
        _player.PlayUntil<TPhase>(wave);
        var before = observe();
        // The saves must be released by the old game before a new one opens the same folder.
        Close();

        _game = new TestGame(dataFolder: _folder.Path).Loaded();
        _player = new AutoPlayer(_game);
        _game.Player.PressWhenReady("resume");
        _player.PlayUntil<TPhase>(wave);

        Assert.Equal(before, observe());
    }

    // A stack's number says nothing about it.
    List<string> Bonuses() =>
    [
        $"{Battle.GetExperienceBalls()} balls, {_game.Get<BallsGameplayBehaviour>().GetBallsSpawner().RemainingBalls} in the hand",
        .. Units.PlayerUnits[0].Stats.Stats.SelectMany(stat => stat.StatModifiers
            .Select(modifier => $"{stat.Id} {modifier.Value} {modifier.SourceID?.Split('#')[0]}")).Order(),
    ];

    /// <summary>
    /// Plays the fight to its end and notes the target's health and the hero's bonuses after each
    /// resolved hit. Equal lists therefore mean that the resumed fight repeats the first one hit
    /// for hit, in the same order.
    /// </summary>
    List<string> BonusesAfterEachHit()
    {
        var seen = Bonuses();
        var events = _game.Get<InGameEventsContainer>();
        events.OnAfterDamageInstanceResolved += Note;
        _player.PlayUntil(() => Units.AreAllUnitsDead(UnitType.Enemy));
        events.OnAfterDamageInstanceResolved -= Note;
        return seen;

        void Note(DamageInstance hit) => seen.AddRange([$"{hit.Target.GetHealth()} left", .. Bonuses()]);
    }

    /// <summary>
    /// The player goes first, since it drives the game that is disposed after it.
    /// </summary>
    void Close()
    {
        _player.Dispose();
        _game.Dispose();
    }
}
