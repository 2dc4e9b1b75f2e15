using System.Collections;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The root of a battle's scene, in any mode: it hosts its states' routines and offers short cuts to tools and tests.</summary>
public interface ILevelBehaviour
{
    Routine StartRoutine(IEnumerator steps);

    void GotoWinStateImmediate();

    void GotoLoseStateImmediate();

    /// <summary>Makes the running wave the last but one.</summary>
    void GoToBossWave();
}
