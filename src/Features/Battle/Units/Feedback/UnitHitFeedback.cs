namespace Brimvale.Features.Battle.Units;

/// <summary>Shows every hit, miss and heal on the unit, whoever dealt it: sparks, flash, hit-stop, shake and sound.</summary>
public sealed class UnitHitFeedback : UnitFeedback
{
    const float ComboGap = 0.6f;
    const int FullStopHits = 2;
    const float DodgeDistance = 0.35f;
    const float DodgeSeconds = 0.3f;

    /// <summary>For a hit that names no effect of its own.</summary>
    string _hitEffect = "hit-light";

    string _hitSound = "hit-light";

    double _lastHitTime = double.NegativeInfinity;
    int _comboHits;
    long _lifestealFrame = -1;

    protected override void Listen()
    {
        Attackable.OnBeforeTakeDamage += ShowInstantKill;
        Attackable.OnAfterTakeDamage += ShowHit;
        Attackable.OnEvade += ShowMiss;
        Attackable.OnLifeStolen += ShowLifesteal;
        Attackable.OnHealShown += ShowHeal;
    }

    void ShowInstantKill(DamageInstance hit)
    {
        if (hit.IsInstaKill) Show("hit-finish", "critical", CharacterOf(hit.Source));
    }

    void ShowHit(DamageInstance hit)
    {
        if (hit.IsAbsorbed) return;

        if (hit.IsParried || (hit.Damage <= 0 && hit.CanBeBlocked))
        {
            ShowParry(hit);
            return;
        }

        _comboHits = Clock.Time - _lastHitTime < ComboGap ? _comboHits + 1 : 1;
        _lastHitTime = Clock.Time;

        var isHeavy = hit.Source is { IsBoss: true };
        var sound = hit.IsCrit ? "critical" : hit.ImpactSound ?? (isHeavy ? "hit-heavy" : _hitSound);
        var effect = hit.ImpactEffect ?? (hit.IsCrit ? "hit-critical" : _hitEffect);

        // Full stops on every strike would turn a long combo into slow motion.
        Show(effect, hit.IgnoreHitSoundEffect ? null : sound, CharacterOf(hit.Source), _comboHits > FullStopHits ? 0.5f : 1);
    }

    void ShowMiss(DamageInstance hit)
    {
        if (hit.IsParried)
        {
            ShowParry(hit);
            return;
        }

        Show("evade", "dodge");
        Character.Transform.KillTweens(complete: true);
        Character.Transform.PunchPosition(new Vector2(-Character.Facing * DodgeDistance, 0), DodgeSeconds, vibrato: 1, elasticity: 0);
    }

    void ShowParry(DamageInstance hit) => Show("block", "shield-block", CharacterOf(hit.Source));

    // Stolen life has its hearts; a cloud and a chime on every blow as well would bury the fight.
    void ShowHeal()
    {
        if (Clock.Frame != _lifestealFrame) Show("heal", "heal");
    }

    void ShowLifesteal(DamageInstance hit)
    {
        _lifestealFrame = Clock.Frame;
        if (CharacterOf(hit.Target) is { } victim) World.Effects.Play("life-steal", victim).FlyTo(Character.BodyPoint);
    }
}
