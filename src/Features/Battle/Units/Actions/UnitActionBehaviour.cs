using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>Something a unit does in every pass of its action step: an attack or an active skill.</summary>
public abstract class UnitActionBehaviour : UnitSkillBehaviour
{
    /// <summary>The action itself; the turn waits for it.</summary>
    public virtual IEnumerator OnAttackCoroutine()
    {
        yield break;
    }
}
