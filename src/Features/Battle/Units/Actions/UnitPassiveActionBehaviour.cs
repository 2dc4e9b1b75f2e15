using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>The point of a turn at which a passive action runs.</summary>
public enum PassiveActionTurnOrder
{
    BeforeStatusEffects,
    BeforeUnitActions,
    AfterUnitActions,

    /// <summary>For a fallen enemy, before it is removed.</summary>
    OnUnitDeath,
}

/// <summary>Something a unit does once a turn at a fixed point, stunned or not: a summon, an aura, a growth.</summary>
public abstract class UnitPassiveActionBehaviour : UnitSkillBehaviour
{
    public PassiveActionTurnOrder PassiveActionTurnOrder { get; set; }

    /// <summary>The action itself; the turn waits for it.</summary>
    public virtual IEnumerator OnPassiveActionCoroutine()
    {
        yield break;
    }
}
