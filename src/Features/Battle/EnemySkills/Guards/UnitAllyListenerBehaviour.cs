using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>A skill that listens to an event of each living ally, also of those who come later.</summary>
public abstract class UnitAllyListenerBehaviour : UnitPassiveActionBehaviour
{
    protected AttackablesContainer _attackablesContainer;

    readonly Dictionary<AttackableBehaviour, Action> _subscribedAllies = [];

    void Construct(AttackablesContainer attackables) => _attackablesContainer = attackables;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _attackablesContainer.OnAliveAttackableAdded += Subscribe;
        _attackablesContainer.OnAliveAttackableRemoved += Unsubscribe;
        _attackablesContainer.GetAttackablesByType(unit.UnitType).ForEach(Subscribe);
    }

    protected override void OnDisabled()
    {
        _attackablesContainer.OnAliveAttackableAdded -= Subscribe;
        _attackablesContainer.OnAliveAttackableRemoved -= Unsubscribe;
        foreach (var ally in _subscribedAllies.Keys.ToArray()) Unsubscribe(ally);
    }

    /// <summary>Starts to listen to one unit, and gives what ends that.</summary>
    protected abstract Action Listen(AttackableBehaviour ally);

    /// <summary>Whether to listen to a unit that enters.</summary>
    protected virtual bool ListensTo(AttackableBehaviour newcomer) => newcomer.UnitType == Unit.UnitType;

    void Subscribe(AttackableBehaviour unit)
    {
        if (unit != Owner && ListensTo(unit) && !_subscribedAllies.ContainsKey(unit)) _subscribedAllies[unit] = Listen(unit);
    }

    void Unsubscribe(AttackableBehaviour unit)
    {
        if (_subscribedAllies.Remove(unit, out var stop)) stop();
    }
}
