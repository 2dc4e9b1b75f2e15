/*
 * Raises critical chance for the extra attacks earned by critical hits. The boost goes on when
 * such an attack is processed, and comes off after all the unit's actions, under the same card
 * stat.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>The extra attacks that the archer earns by critical hits are likelier to be critical themselves.</summary>
public sealed class SkillHawkShot : EventDrivenUnitPassive
{
    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void OnUnitInitialize()
    {
        _unit.OnMultiAttackProcessed += OnMultiAttackProcessed;
        _unit.OnAfterAllUnitActionsActivate += OnAfterAllUnitActions;
    }

    protected override void TryUnsubscribe()
    {
        _unit.OnMultiAttackProcessed -= OnMultiAttackProcessed;
        _unit.OnAfterAllUnitActionsActivate -= OnAfterAllUnitActions;
    }

    void OnMultiAttackProcessed(string source)
    {
        // The source is compared with the stat's definition ID, so extra attacks granted by
        // anything else add no boost.
        if (source == SA.ArcherExtraAttackOnCritCount.GetDefinitionId()) _unit.AddBoost(SA.CritChance, Cards.HawkShotAdditionalCrit);
    }

    void OnAfterAllUnitActions() => _unit.RemoveBoosts(SA.CritChance, Cards.HawkShotAdditionalCrit);
}
