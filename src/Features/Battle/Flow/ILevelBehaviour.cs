using System.Collections;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a battle or of a lane: it hosts its states' routines and offers short cuts to tools and tests.</summary>
public interface ILevelBehaviour
{
    /// <summary>The text that says what leaving the battle costs.</summary>
    string LeaveWarningKey { get; }

    Routine StartRoutine(IEnumerator steps);

    /// <summary>The player gives up a battle that is not decided yet.</summary>
    void LeaveBattle();

    void GotoWinStateImmediate();

    void GotoLoseStateImmediate();

    /// <summary>Makes the running wave the last but one.</summary>
    void GoToBossWave();
}
