/*
 * Listens for the start of attacks by living enemies and, on a lucky roll, puts a shadow in
 * Rogue's place. OnEnemyPerformAttackStart decides and starts SwapAndAnswer, of which one runs at
 * a time. That sequence swaps the two, waits out the blow, spends the shadow, answers through
 * CounterAttack and may raise a new shadow where he stood. The shadows themselves belong to
 * ActiveSkillShadowClone, whose list and count it relies on.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>By chance Rogue trades places with a shadow as he is attacked, and answers with his daggers. It acts out of turn.</summary>
public sealed partial class RogueShadowSwap : UnitActionBehaviour
{
    const float SwapSeconds = 0.05f;
    const float TextHeight = 2;

    public ActiveSkillShadowClone ActiveSkillShadowClone;

    /// <summary>A trail along his way.</summary>
    public Template ShadowSwapFX;

    /// <summary>Shown where he comes out.</summary>
    public string? ShadowSwapFXShadow;

    public string? SwapSFX;

    StringWithTranslation _shadowSwapText;

    AttackablesContainer _attackables;
    InGameEventsContainer _events;
    IInstantiator _instantiator;
    IAudioService _audio;
    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    Routine? _sequence;

    /// <summary>
    /// Where he stood before the latest swap; a replacement shadow rises there.
    /// </summary>
    public Vector2 heroPreviousPosition { get; private set; }

    void Construct(AttackablesContainer attackables, InGameEventsContainer events, IInstantiator instantiator, IAudioService audio,
        IWorldTextPopupsService texts, ILocalizationService localization)
    {
        _attackables = attackables;
        _events = events;
        _instantiator = instantiator;
        _audio = audio;
        _texts = texts;
        _localization = localization;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Enemies already on the field are hooked up by hand, since the event reports later
        // arrivals.
        _attackables.AliveAttackables.ForEach(OnAliveAttackableAdded);
        _attackables.OnAliveAttackableAdded += OnAliveAttackableAdded;
        _attackables.OnAliveAttackableRemoved += OnAliveAttackableRemoved;
        _events.OnWaveOrSubWaveEnd += StopSequence;
        Owner.OnDeath += _ => StopSequence();
        Owner.OnRevive += _ => StopSequence();
    }

    /// <summary>
    /// Keeps it from being used as an action of his turn; enemy attacks set it off instead.
    /// </summary>
    public override bool CanUse() => false;

    protected override void OnDestroyed()
    {
        _attackables.AliveAttackables.ForEach(OnAliveAttackableRemoved);
        _attackables.OnAliveAttackableAdded -= OnAliveAttackableAdded;
        _attackables.OnAliveAttackableRemoved -= OnAliveAttackableRemoved;
        _events.OnWaveOrSubWaveEnd -= StopSequence;
    }

    void OnAliveAttackableAdded(AttackableBehaviour other)
    {
        if (other.UnitType != Unit.UnitType && other.TryGetUnitBehaviour(out var enemy))
            enemy.OnPerformAttackStart += OnEnemyPerformAttackStart;
    }

    void OnAliveAttackableRemoved(AttackableBehaviour other)
    {
        // No check of the side is needed here: removing a handler that was not added does nothing.
        if (other.TryGetUnitBehaviour(out var enemy)) enemy.OnPerformAttackStart -= OnEnemyPerformAttackStart;
    }

    void OnEnemyPerformAttackStart(UnitAttackAction attack)
    {
        // The roll comes before the checks of the target, so a success is simply lost when the
        // attack is aimed at someone else.
        if (_sequence is { IsDone: false } || !World.Random.RollChance(Unit.GetStat(SA.RogueShadowSwapChance))) return;

        var clones = ActiveSkillShadowClone.GetShadowCloneList();
        // The empty list has to be ruled out before Pick below needs a shadow to choose.
        if (clones.Count == 0 || attack.AttackThisTurn || attack.Target != Owner) return;
        if (AttackableBehaviour.IsAlive(attack.Unit.GetAttackable()))
            _sequence = StartRoutine(SwapAndAnswer(attack, World.Random.Pick(clones)));
    }

    void StopSequence() => _sequence?.Stop();

    IEnumerator SwapAndAnswer(UnitAttackAction attack, ShadowClone clone)
    {
        // The attacker's turn waits for as long as this mark is on it.
        var attacker = attack.Unit.GetAttackable();
        attacker.BeginCounterAttack(this);
        try
        {
            Swap(attack, clone);
            // As long as the streak takes to cross, so the wait for the blow starts when it has
            // arrived.
            yield return Wait.Seconds(SwapSeconds);
            while (AttackableBehaviour.IsAlive(attacker) && attacker.isUnitPerformingAttack) yield return null;

            // It is spent also if the blow never came.
            ActiveSkillShadowClone.DestroyShadowClone(clone);
            if (AttackableBehaviour.IsAlive(attacker)) yield return CounterAttack(attacker);
        }
        finally
        {
            // In a finally block, so that the mark is also lifted if the iterator fails or is
            // disposed midway; otherwise the attacker would go on waiting. It is lifted before a
            // replacement rises.
            attacker.EndCounterAttack(this);
        }

        // ClonesSpawned includes spent shadows, so the stat caps the total of a fight: with an
        // amount of 4 and 3 risen, one more comes; with 4 risen, none.
        var hasShadowLeft = Unit.GetStat(SA.RogueShadowCloneAmount) > ActiveSkillShadowClone.ClonesSpawned;
        if (hasShadowLeft) ActiveSkillShadowClone.SpawnShadowClone(heroPreviousPosition);
    }

    void Swap(UnitAttackAction attack, ShadowClone clone)
    {
        // Both places are read before either of the two moves, since the exchange overwrites them.
        var (from, to) = (heroPreviousPosition = Unit.Transform.Position, clone.Transform.Position);
        // Turns the blow on the shadow, which is moved to his old place and hidden there.
        attack.Target = clone.Unit.GetAttackable();
        // Spends the shadow as the blow lands. The later call in SwapAndAnswer then finds it gone
        // from the list and does nothing.
        attack.Target.OnBeforeTakeDamage += _ => ActiveSkillShadowClone.DestroyShadowClone(clone);
        (Unit.Transform.Position, clone.Transform.Position) = (to, from);
        clone.Hide();

        var streak = _instantiator.Instantiate(ShadowSwapFX, _attackables.Object);
        streak.Transform.Position = from + Owner.GetOffsetFromUnitBase();
        streak.Transform.MoveTo(to + Owner.GetOffsetFromUnitBase(), SwapSeconds).OnComplete(streak.Destroy);
        Owner.PlayEffect(ShadowSwapFXShadow);
        _audio.PlaySfx(SwapSFX);
        _texts.ShowText(_localization.GetTranslation(_shadowSwapText), Owner.Above(TextHeight), BattleColors.Notice, "default");
        Unit.FlashCards(SA.RogueShadowSwapChance);
    }
}
