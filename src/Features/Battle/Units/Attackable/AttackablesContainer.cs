/*
 * Keeps a battle's attackables filed by state: alive, pending death or dead. RegisterAliveUnit
 * puts one into the common alive list and into its side's list; the MoveTo methods carry it from
 * alive to pending death or dead, or back to alive. The side is read from UnitType at each call,
 * so it must be the same at removal as at registration. Events are raised for changes to the alive
 * lists, after those lists have been updated.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Lists everything that can be hit in a battle, by side and by life, in the order of arrival.</summary>
public sealed partial class AttackablesContainer : Component
{
    /// <summary>
    /// Starting with an empty delegate lets the events be raised without a null check.
    /// </summary>
    public event Action OnAttackablesChanged = delegate { };

    public event Action<AttackableBehaviour> OnAliveAttackableAdded = delegate { };

    public event Action<AttackableBehaviour> OnAliveAttackableRemoved = delegate { };

    // These are the live lists: whoever kills or spawns while walking one must walk a copy.
    public List<AttackableBehaviour> AliveAttackables { get; } = [];
    public List<AttackableBehaviour> AliveEnemyAttackables { get; } = [];
    public List<AttackableBehaviour> AlivePlayerAttackables { get; } = [];
    public List<AttackableBehaviour> PendingDeathEnemyAttackables { get; } = [];
    public List<AttackableBehaviour> PendingDeathPlayerAttackables { get; } = [];
    public List<AttackableBehaviour> DeadEnemyAttackables { get; } = [];
    public List<AttackableBehaviour> DeadPlayerAttackables { get; } = [];

    /// <summary>
    /// Hands out the live list, not a copy; any type but Enemy gives the players' list.
    /// </summary>
    public List<AttackableBehaviour> GetAttackablesByType(UnitType unitType) =>
        unitType == UnitType.Enemy ? AliveEnemyAttackables : AlivePlayerAttackables;

    public List<AttackableBehaviour> GetOpposingAttackablesByType(UnitType unitType) =>
        GetAttackablesByType(UnitBehaviour.GetOppositeUnitType(unitType));

    public List<AttackableBehaviour> GetPendingDeathAttackablesByType(UnitType unitType) =>
        unitType == UnitType.Enemy ? PendingDeathEnemyAttackables : PendingDeathPlayerAttackables;

    List<AttackableBehaviour> GetDeadAttackablesByType(UnitType unitType) =>
        unitType == UnitType.Enemy ? DeadEnemyAttackables : DeadPlayerAttackables;

    public void RegisterAliveUnit(AttackableBehaviour attackable)
    {
        // A second registration is dropped here, so nobody is listed alive twice or announced
        // twice.
        if (AliveAttackables.Contains(attackable)) return;

        AliveAttackables.Add(attackable);
        GetAttackablesByType(attackable.UnitType).Add(attackable);
        OnAliveAttackableAdded(attackable);
        OnAttackablesChanged();
    }

    public void UnregisterAliveUnit(AttackableBehaviour attackable)
    {
        // Remove doubles as the membership test: a stranger causes a warning, but no event.
        if (!AliveAttackables.Remove(attackable))
        {
            Log.Warning("Trying to unregister unit that is not registered");
            return;
        }

        GetAttackablesByType(attackable.UnitType).Remove(attackable);
        OnAliveAttackableRemoved(attackable);
        OnAttackablesChanged();
    }

    public void UnregisterPendingDeathUnit(AttackableBehaviour attackable) =>
        GetPendingDeathAttackablesByType(attackable.UnitType).Remove(attackable);

    public void UnregisterDeadUnit(AttackableBehaviour attackable) => GetDeadAttackablesByType(attackable.UnitType).Remove(attackable);

    /// <summary>Takes the attackable off whichever list holds it, if any does.</summary>
    public void UnregisterUnit(AttackableBehaviour attackable)
    {
        // Checked first because UnregisterAliveUnit warns about a stranger, while the two removals
        // below simply do nothing.
        if (AliveAttackables.Contains(attackable)) UnregisterAliveUnit(attackable);
        UnregisterPendingDeathUnit(attackable);
        UnregisterDeadUnit(attackable);
    }

    public void MoveToPendingDeathUnits(AttackableBehaviour attackable) =>
        MoveFromAlive(attackable, GetPendingDeathAttackablesByType(attackable.UnitType));

    public void MoveToDeadUnits(AttackableBehaviour attackable) => MoveFromAlive(attackable, GetDeadAttackablesByType(attackable.UnitType));

    public void MoveToAliveUnits(AttackableBehaviour attackable)
    {
        // Off the other lists before registering, so that listeners to the arrival do not find it
        // both alive and dead.
        UnregisterPendingDeathUnit(attackable);
        UnregisterDeadUnit(attackable);
        RegisterAliveUnit(attackable);
    }

    void MoveFromAlive(AttackableBehaviour attackable, List<AttackableBehaviour> list)
    {
        // Only the living are moved, so a repeated call adds no duplicate.
        if (!AliveAttackables.Contains(attackable)) return;

        // Added before the removal, because that raises the events: listeners already find the
        // attackable in its new list.
        list.Add(attackable);
        UnregisterAliveUnit(attackable);
    }
}
