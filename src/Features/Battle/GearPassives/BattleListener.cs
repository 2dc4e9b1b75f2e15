using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>What one passive listens to, in the battle and on its unit, so that it can let go of all of it at once.</summary>
public sealed class BattleListener(InGameEventsContainer events, UnitBehaviour unit)
{
    readonly List<Action> _undo = [];

    AttackableBehaviour Self => unit.GetAttackable();

    public void ChapterStart(Action to) => Add(() => events.OnChapterBattleStart += to, () => events.OnChapterBattleStart -= to);
    public void WaveStart(Action to) => Add(() => events.OnStartWaveBattle += to, () => events.OnStartWaveBattle -= to);
    public void WaveEnd(Action to) => Add(() => events.OnEndWaveBattle += to, () => events.OnEndWaveBattle -= to);
    public void FightStart(Action to) => Add(() => events.OnWaveOrSubWaveStart += to, () => events.OnWaveOrSubWaveStart -= to);
    public void FightEnd(Action to) => Add(() => events.OnWaveOrSubWaveEnd += to, () => events.OnWaveOrSubWaveEnd -= to);
    public void TurnStart(Action to) => Add(() => unit.OnTurnStarted += to, () => unit.OnTurnStarted -= to);
    public void TurnEnd(Action to) => Add(() => unit.OnTurnEnded += to, () => unit.OnTurnEnded -= to);

    /// <summary>Every hit of the battle, while it can still be changed.</summary>
    public void BeforeHit(Action<DamageInstance> to) =>
        Add(() => events.OnBeforeDamageInstanceResolved += to, () => events.OnBeforeDamageInstanceResolved -= to);

    /// <summary>Every hit of the battle, with its outcome.</summary>
    public void AfterHit(Action<DamageInstance> to) =>
        Add(() => events.OnAfterDamageInstanceResolved += to, () => events.OnAfterDamageInstanceResolved -= to);

    public void BeforeWound(Action<DamageInstance> to) => Add(() => Self.OnBeforeTakeDamage += to, () => Self.OnBeforeTakeDamage -= to);
    public void AfterWound(Action<DamageInstance> to) => Add(() => Self.OnAfterTakeDamage += to, () => Self.OnAfterTakeDamage -= to);
    public void Evade(Action<DamageInstance> to) => Add(() => Self.OnEvade += to, () => Self.OnEvade -= to);
    public void Kill(Action<AttackableBehaviour> to) => Add(() => Self.OnTargetKilled += to, () => Self.OnTargetKilled -= to);
    public void CardPicked(Action<ISkillCardDefinition> to) =>
        Add(() => events.OnSkillCardPicked += to, () => events.OnSkillCardPicked -= to);

    public void StatChanged(Stat stat, Action<BigFloat> to) => Add(() => stat.OnValueChanged += to, () => stat.OnValueChanged -= to);

    /// <summary>The purse has changed by so many balls.</summary>
    public void BallsChanged(IBattleWithSkillCards battle, Action<int> to) =>
        Add(() => battle.OnExperienceBallsChanged += to, () => battle.OnExperienceBallsChanged -= to);

    /// <summary>Somebody on either side has come, fallen or got up.</summary>
    public void LivingChanged(AttackablesContainer attackables, Action to) =>
        Add(() => attackables.OnAttackablesChanged += to, () => attackables.OnAttackablesChanged -= to);

    public void Add(Action subscribe, Action unsubscribe)
    {
        subscribe();
        _undo.Add(unsubscribe);
    }

    public void Clear()
    {
        _undo.ForEach(undo => undo());
        _undo.Clear();
    }
}
