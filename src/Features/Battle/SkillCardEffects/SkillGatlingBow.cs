using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th attack fires extra shots, which are likelier to be critical.</summary>
public sealed class SkillGatlingBow : EveryXAttackPassive
{
    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _unit.OnProjectileCreated += OnProjectileCreated;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.OnProjectileCreated -= OnProjectileCreated;
    }

    protected override void TriggerEffect() => _unit.AddBoost(SA.ExtraProjectilesConsumable, Cards.GatlingBowExtraProjectileCount);

    void OnProjectileCreated(AutoAttackProjectileBehaviour projectile, string source)
    {
        // Its own shots are loaded in the stat's name, not in the card's.
        if (source == Cards.GatlingBowExtraProjectileCount.GetDefinitionId() || _unit.IsGivenBy(Cards.GatlingBowAdditionalCrit, source))
            projectile.DamageInstance.ExtraCritChance += (float)_unit.GetStat(Cards.GatlingBowAdditionalCrit);
    }
}
