using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Features.Battle.Units;

// The unit's actions and passives: collecting, adding and running them.
public sealed partial class UnitBehaviour
{
    // Replaced, never changed, so that a pass is not disturbed by an action that adds another.
    UnitActionBehaviour[] _actions = [];
    UnitPassiveActionBehaviour[] _passiveActions = [];

    public event Action OnBeforeAllUnitActionsActivate = delegate { };

    public event Action OnBeforeUnitActionActivate = delegate { };

    public event Action OnAfterUnitActionActivate = delegate { };

    public event Action OnAfterAllUnitActionsActivate = delegate { };

    /// <summary>An attack action has run to its end, with all its strikes.</summary>
    public event Action OnUnitAttackActionPerformed = delegate { };

    /// <summary>The active actions in the order in which they act.</summary>
    public IReadOnlyList<UnitActionBehaviour> UnitActions => _actions;

    public IReadOnlyList<UnitPassiveActionBehaviour> UnitPassiveActions => _passiveActions;

    public void OnAttackActionPerformed(UnitAttackAction action) => OnUnitAttackActionPerformed();

    public void InitializeUnitActions()
    {
        foreach (var action in _actions) action.Initialize(this);
        foreach (var passive in _passiveActions) passive.Initialize(this);
    }

    public UnitAttackAction? GetAttackActionAt(int index) => _actions.OfType<UnitAttackAction>().ElementAtOrDefault(index);

    /// <summary>Gives the first action of that kind, but is true only while that action can be used.</summary>
    public bool TryGetUnitAction<T>([NotNullWhen(true)] out T? action) where T : UnitActionBehaviour
    {
        action = _actions.OfType<T>().FirstOrDefault();
        return action != null && action.CanUse();
    }

    public bool IsInMeleeRange() =>
        UnitAttackType == UnitAttackType.Melee && _actions.OfType<MeleeUnitAttackAction>().FirstOrDefault()?.ReachedTarget() == true;

    public bool HasOnDeathEffects() =>
        _passiveActions.Any(passive => passive.PassiveActionTurnOrder == PassiveActionTurnOrder.OnUnitDeath && passive.CanUse());

    public void AddUnitAction(Template template)
    {
        var action = _instantiator.Instantiate<UnitActionBehaviour>(template, Object);
        action.Initialize(this);
        RegisterRuntimeAction(action);
    }

    public void AddPassiveAction(Template template)
    {
        var passive = _instantiator.Instantiate<UnitPassiveActionBehaviour>(template, Object);
        passive.Initialize(this);
        RegisterRuntimePassiveAction(passive);
    }

    public void RegisterRuntimeAction(UnitActionBehaviour action) => _actions = InOrder(_actions.Append(action));

    public void RegisterRuntimePassiveAction(UnitPassiveActionBehaviour passive) =>
        _passiveActions = InOrder(_passiveActions.Append(passive));

    /// <summary>Adds a card's passive, unless the same source has added one before.</summary>
    public void AddUnitPassive(Template? template, string passiveSourceId)
    {
        if (template == null || HasUnitPassiveWithSourceId(passiveSourceId)) return;

        _instantiator.Instantiate(template, Object).AddComponent(new SkillCardPassiveSourceMarker { SourceId = passiveSourceId });
    }

    public bool HasUnitPassiveWithSourceId(string sourceId) =>
        GetComponentsInChildren<SkillCardPassiveSourceMarker>(includeInactive: true).Exists(marker => marker.SourceId == sourceId);

    /// <summary>One pass over the actions; each is asked whether it can be used when its turn comes.</summary>
    public IEnumerator ActivateUnitActions()
    {
        OnBeforeAllUnitActionsActivate();
        foreach (var action in _actions)
        {
            // Death stops the unit's own turn, but not a counter-attack that runs on another routine.
            if (_attackable.isDead) break;
            if (!action.CanUse()) continue;

            OnBeforeUnitActionActivate();
            (action as ISpawnPassiveIconOnUse)?.SpawnIcon();
            yield return action.OnAttackCoroutine();
            OnAfterUnitActionActivate();
        }

        OnAfterAllUnitActionsActivate();
    }

    public IEnumerator ActivateUnitPassiveActions(PassiveActionTurnOrder order)
    {
        foreach (var passive in _passiveActions)
        {
            if (passive.PassiveActionTurnOrder != order || !passive.CanUse()) continue;

            (passive as ISpawnPassiveIconOnUse)?.SpawnIcon();
            yield return passive.OnPassiveActionCoroutine();
        }
    }

    void CollectActions()
    {
        _actions = InOrder(GetComponentsInChildren<UnitActionBehaviour>());
        _passiveActions = InOrder(GetComponentsInChildren<UnitPassiveActionBehaviour>());
    }

    // This sort is stable, and kits rely on it: equal orders act as the template lists them.
    static T[] InOrder<T>(IEnumerable<T> skills) where T : UnitSkillBehaviour =>
        [.. skills.OrderByDescending(skill => skill.GetSortOrder())];
}
