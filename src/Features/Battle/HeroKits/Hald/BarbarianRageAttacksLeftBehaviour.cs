namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>While Hald rages: an axe for each blow that is left. Every blow sends the first of them spinning away.</summary>
public sealed class BarbarianRageAttacksLeftBehaviour : BarbarianRageRow
{
    const float Swell = 1.25f;

    protected override StatAttribute LengthStat => SA.BarbarianRageAttackDuration;

    protected override int Count => _barbarianUnitMeleeAutoAttack is { IsInRage: true } rage
        ? Math.Max(rage.GetRageDuration() - rage.RageAttacksDone, 0)
        : 0;

    protected override void Listen()
    {
        base.Listen();
        _barbarianUnitMeleeAutoAttack.OnRageAttacksDoneUpdate += _ => UpdateToggles();
    }

    protected override Tween Dismiss(Transform item)
    {
        var shrinking = base.Dismiss(item);
        item.LocalScale = new Vector2(Swell);
        item.RotateLocalTo(-180, Seconds).Eased(Ease.EaseInBack);
        return shrinking;
    }
}
