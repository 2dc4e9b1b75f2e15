using Brimvale.Engine.Animation;
using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Units;

/// <summary>Shows the states that are stats of the unit, whatever set them: the shield's bubble, a stun, a freeze.</summary>
public sealed class UnitStateFeedback : UnitFeedback
{
    Stat? _stun;
    Effect? _bubble;
    Effect? _stars;

    protected override void Listen()
    {
        _stun = Unit.Stats.GetStat(SA.StunnedStatus);
        _stun.OnValueChanged += OnStunChanged;
        Attackable.OnHealthChanged += ShowShield;
        Attackable.OnDeath += ShowAll;
        Attackable.OnRevive += ShowAll;
        ShowAll(Attackable);
    }

    protected override void OnDestroyed()
    {
        if (_stun != null) _stun.OnValueChanged -= OnStunChanged;
    }

    void OnStunChanged(BigFloat value) => ShowStun();

    void ShowAll(AttackableBehaviour attackable)
    {
        ShowShield();
        ShowStun();
    }

    void ShowShield()
    {
        var isShielded = Attackable.GetShield() > 0 && !Attackable.isDead;
        if (isShielded == (_bubble != null)) return;

        _bubble?.Stop();
        _bubble = isShielded ? Show("shield", "buff") : null;
        if (!isShielded) Show("shield-break", "shield-block");
    }

    void ShowStun()
    {
        // A freeze is a stun to the rules; to the eye its carrier stands in ice, without stars or sway.
        var isHeld = Unit.IsUnitStunned() && !Attackable.isDead;
        Character.IsFrozen = isHeld && Attackable.StatusEffects.GetEffect(StatusEffectKinds.Freeze) != null;
        var isStunned = isHeld && !Character.IsFrozen;
        if (isStunned == (_stars != null) || !IsActiveAndEnabled) return;

        _stars?.Stop();
        _stars = isStunned ? Show("stun", "stun") : null;
        Unit.Animation.RestingPose = isStunned ? ClipNames.Stun : null;
    }
}
