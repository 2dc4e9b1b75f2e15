/*
 * Ties the cheat service's events to the level, the board and the living enemies. Initialize
 * subscribes and Dispose takes the same handlers off again; without a cheat service both do
 * nothing.
 */
using Brimvale.Common.Cheats;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Carries out what the cheats ask of a battle, in a build that has them.</summary>
public sealed class CheatsHandler(ILevelBehaviour level, AttackablesContainer attackables, BallsGameplayBehaviour board,
    IBattleCheatsService? cheats = null) : IInitializable, IDisposable
{
    public void Initialize()
    {
        if (cheats == null) return;

        cheats.OnWinChapterRequested += level.GotoWinStateImmediate;
        cheats.OnLoseChapterRequested += level.GotoLoseStateImmediate;
        cheats.OnGoToBossWaveRequested += level.GoToBossWave;
        cheats.OnKillAllEnemiesRequested += KillAllEnemies;
        cheats.OnNoBallsRequested += board.SetFastMode;
        // Takes over the setting as it stands now, since the event only reaches the board from
        // here on.
        board.SetFastMode(cheats.NoBallsEnabled);
    }

    public void Dispose()
    {
        if (cheats == null) return;

        cheats.OnWinChapterRequested -= level.GotoWinStateImmediate;
        cheats.OnLoseChapterRequested -= level.GotoLoseStateImmediate;
        cheats.OnGoToBossWaveRequested -= level.GoToBossWave;
        cheats.OnKillAllEnemiesRequested -= KillAllEnemies;
        cheats.OnNoBallsRequested -= board.SetFastMode;
    }

    void KillAllEnemies()
    {
        // The array is a snapshot, so a death that changes the container cannot disturb the loop.
        // The deaths run from the last enemy to the first.
        foreach (var enemy in Enumerable.Reverse(attackables.AliveEnemyAttackables).ToArray()) enemy.Die(shouldApplyDeathEffects: false);
    }
}
