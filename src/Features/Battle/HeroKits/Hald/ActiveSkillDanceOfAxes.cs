using System.Collections;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>By chance Hald whirls across the field to the furthest enemy, hits every one of them once, and whirls back.</summary>
public sealed class ActiveSkillDanceOfAxes : CastSkillAction
{
    const float DashSeconds = 0.5f;
    const int Turns = 10;

    /// <summary>Seen edge-on he would vanish for a frame.</summary>
    const float ThinnestBody = 0.15f;

    public string? OnActivate;
    public string? OnHit;

    /// <summary>Shown for as long as he whirls.</summary>
    public List<string> DanceOfAxesEffects = [];

    string? _hitEffect;

    readonly List<Effect?> _whirl = [];
    (Vector2 Position, Vector2 BodyScale)? _before;

    public override bool CanUse() => base.CanUse() && World.Random.RollPercent(Unit.GetStat(SA.BarbarianDanceOfAxesChance));

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.BarbarianDanceOfAxesChance);
        yield return Wait.Seconds(PauseBeforeCast);

        var home = Unit.Transform.Position;
        if (_attackablesContainer.GetFurthestOpposingAttackable(Unit.UnitType, home) is not { } furthest) yield break;

        _before = (home, Unit.Body.LocalScale);
        _audioService.PlaySfx(OnActivate);
        _whirl.AddRange(DanceOfAxesEffects.Select(Owner.PlayEffect));
        Spin(Unit.Body.LocalScale);
        yield return Dash(home with { X = furthest.Transform.Position.X }, Ease.EaseOutQuad);

        _attackablesContainer.StrikeAllOpponents(Unit, CreateDamageInstance);
        yield return Dash(home, Ease.EaseInQuad);
    }

    protected override void OnAttackCleanup()
    {
        if (_before is not { } before) return;

        World.Tweens.Kill(this);
        (Unit.Transform.Position, Unit.Body.LocalScale) = before;
        _whirl.ForEach(effect => effect?.Stop());
        _whirl.Clear();
        _before = null;
    }

    // A flat drawing turns about its upright axis by growing narrow and wide again, mirrored.
    void Spin(Vector2 scale) => World.Tweens.Between(0, Turns * MathF.Tau, 2 * DashSeconds, angle =>
    {
        var width = MathF.Cos(angle);
        Unit.Body.LocalScale = scale with { X = scale.X * MathF.CopySign(MathF.Max(MathF.Abs(width), ThinnestBody), width) };
    }).Eased(Ease.Linear).BoundTo(this);

    Tween Dash(Vector2 to, Ease ease) => Unit.Transform.MoveTo(to, DashSeconds).Eased(ease).BoundTo(this);

    DamageInstance CreateDamageInstance(AttackableBehaviour target)
    {
        var hit = CreateSkillHit(target, SA.BarbarianDanceOfAxesDamage);
        (hit.ImpactEffect, hit.ImpactSound) = (_hitEffect, OnHit);
        return hit;
    }
}
