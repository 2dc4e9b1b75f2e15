using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>What a projectile carries: a hit, the side that it is meant for, and status effects for whom the hit does not miss.</summary>
public class ProjectileData(DamageInstance damageInstance, UnitType targetType,
    List<StatusEffectPrefabWithParameters>? statusEffects = null)
{
    public DamageInstance DamageInstance { get; set; } = damageInstance;
    public UnitType TargetType { get; } = targetType;
    public List<StatusEffectPrefabWithParameters> StatusEffects { get; private set; } = statusEffects ?? [];

    /// <summary>A copy of the same class, with a hit and a list of effects of its own.</summary>
    public ProjectileData CreateCopy()
    {
        var copy = (ProjectileData)MemberwiseClone();
        copy.DamageInstance = DamageInstance.CreateCopy();
        copy.StatusEffects = [.. StatusEffects];
        return copy;
    }
}
