/*
 * Puts Yasuhiro on guard by lifting his block and counter-attack chances; the blocks themselves
 * are made by SamuraiBlockAndCounterAttackBehaviour, which reads those stats. CanUse rolls for the
 * pose and OnAttackCoroutine enters it. A hit taken on guard sets a flag, and the next unit action
 * after it ends the pose. The start or end of a wave or sub-wave ends it as well, hit or not.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>By chance Yasuhiro ends his turn on guard: he blocks and answers every hit, until he acts again after one.</summary>
public sealed class SamuraiDefensivePose : UnitActionBehaviour, ISpawnPassiveIconOnUse
{
    const string DefensivePoseBlockModifierSource = "Samurai Defensive Pose Block Modifier Source";
    const string DefensivePoseCounterAttackModifierSource = "Samurai Defensive Pose Counter Attack Modifier Source";
    const float EnterSeconds = 0.4f;
    const int Certainty = 100;

    string? _icon;
    int _sortOrder = -99999;

    /// <summary>The loop in which he waits, in place of the idle one.</summary>
    string _stanceAnimation;

    string _enterEffect;

    /// <summary>Shown for as long as he is on guard.</summary>
    string _stanceEffect;

    string? _defensePoseSound;

    InGameEventsContainer _events;
    AttackablesContainer _attackables;
    IAudioService _audio;
    Effect? _ripples;
    /// <summary>
    /// Remembers a hit until his next action. The pose must not end at the hit itself, or later
    /// hits in the same enemy turn would find him off guard.
    /// </summary>
    bool _wasAttackedInPose;

    public bool IsInPose { get; private set; }
    public UnitBehaviour IconSpawnerUnit => Unit;
    public string? PassiveSpawnIcon => _icon;

    void Construct(InGameEventsContainer events, AttackablesContainer attackables, IAudioService audio)
    {
        _events = events;
        _attackables = attackables;
        _audio = audio;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // Takes the value of IsInPose, so a hit outside the pose does not count towards leaving a
        // later one.
        unit.GetAttackable().OnBeforeTakeDamage += _ => _wasAttackedInPose = IsInPose;
        unit.OnBeforeUnitActionActivate += LeaveIfAttacked;
        _events.OnWaveOrSubWaveStart += DisableDefensivePoseSkill;
        _events.OnWaveOrSubWaveEnd += DisableDefensivePoseSkill;
    }

    public override int GetSortOrder() => _sortOrder;

    /// <summary>
    /// The chance is drawn anew at each call, so two calls in a row may differ. Ask once for each
    /// decision.
    /// </summary>
    public override bool CanUse() => base.CanUse()
        && World.Random.RollChance(Unit.GetStat(SA.SamuraiDefensivePoseChance))
        && _attackables.AnyAliveOpposingAttackablesLeft(Unit.UnitType)
        && !IsInPose;

    public override IEnumerator OnAttackCoroutine()
    {
        IsInPose = true;
        // Added flat to what he has: a chance of 15 becomes 115, which no roll can fail. The two
        // source names let the pose take back its own modifiers and leave the others.
        Unit.Stats.AddModifier(SA.SamuraiChanceToBlockAttack, Certainty, StatModType.Flat, DefensivePoseBlockModifierSource);
        Unit.Stats.AddModifier(SA.SamuraiChanceToCounterAttack, Certainty, StatModType.Flat, DefensivePoseCounterAttackModifierSource);

        _audio.PlaySfx(_defensePoseSound);
        Unit.FlashCards(SA.SamuraiDefensivePoseChance);
        // Replaces the idle clip alone. Idle is called next so that the stance shows at once and
        // not after his next move.
        Unit.Animation.OverrideAnimationsPack = new UnitAnimationsPack { IdleAnimation = _stanceAnimation };
        Unit.Animation.Idle();
        World.Effects.Play(_enterEffect, Unit.Animation.Character);
        _ripples = World.Effects.Play(_stanceEffect, Unit.Animation.Character);
        // Holds the turn for the entry only; the stance, its effect and the modifiers go on after
        // this routine has ended.
        yield return Wait.Seconds(EnterSeconds);
    }

    protected override void OnDestroyed()
    {
        _events.OnWaveOrSubWaveStart -= DisableDefensivePoseSkill;
        _events.OnWaveOrSubWaveEnd -= DisableDefensivePoseSkill;
    }

    /// <summary>
    /// Called before each of his unit actions. If nothing has hit him, he stays on guard through
    /// the action.
    /// </summary>
    void LeaveIfAttacked()
    {
        if (_wasAttackedInPose) DisableDefensivePoseSkill();
    }

    /// <summary>
    /// Also runs when he is not on guard, for instance at the start of a wave, so each step must do
    /// no harm with nothing to undo. What OnAttackCoroutine sets up has to be undone here.
    /// </summary>
    void DisableDefensivePoseSkill()
    {
        IsInPose = _wasAttackedInPose = false;
        Unit.Stats.RemoveAllModifiersFromSource(SA.SamuraiChanceToBlockAttack, DefensivePoseBlockModifierSource);
        Unit.Stats.RemoveAllModifiersFromSource(SA.SamuraiChanceToCounterAttack, DefensivePoseCounterAttackModifierSource);
        Unit.Animation.OverrideAnimationsPack = null;
        _ripples?.Stop();
    }
}
