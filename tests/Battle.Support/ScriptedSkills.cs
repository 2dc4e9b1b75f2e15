using System.Collections;

namespace Brimvale.Testing;

/// <summary>An action that does what the test says.</summary>
public sealed class ScriptedAction(Action act, int sortOrder = 0) : UnitActionBehaviour
{
    public override int GetSortOrder() => sortOrder;

    public override IEnumerator OnAttackCoroutine()
    {
        act();
        yield return null;
    }
}

/// <summary>A passive action that does what the test says, on a schedule if it is given one.</summary>
public sealed class ScriptedPassive : UnitTimedPassiveActionBehaviour
{
    readonly Action _act;

    public ScriptedPassive(PassiveActionTurnOrder order, Action act, PassiveActionTurnTiming? timing = null)
    {
        PassiveActionTurnOrder = order;
        _act = act;
        _passiveActionTurnTiming = timing ?? new();
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        _act();
        yield return Wait.Seconds(0.2f);
    }
}
