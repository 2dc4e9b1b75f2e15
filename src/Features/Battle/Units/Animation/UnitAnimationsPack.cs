namespace Brimvale.Features.Battle.Units;

/// <summary>The clips with which a unit stands, runs, is hit, falls and strikes. An override pack names only those that differ.</summary>
public sealed class UnitAnimationsPack
{
    public string? IdleAnimation;
    public string? RunAnimation;
    public string? DieAnimation;
    public string? HitAnimation;
    public UnitClip? AttackAnimation;
    public UnitClip? SpecialAttackAnimation;
}
