/*
 * Replaces the army when the rank stat changes: it notes who stands where, dissolves them all,
 * clears the fallen heaps and summons the same number of each kind in the same spots. The new ones
 * take the new rank because their summoner reads the description at creation.
 */
using Brimvale.Features.Battle.HeroKits.Companions;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>A promotion: every skeleton and giant makes way for a fresh one of the new rank.</summary>
public sealed class ZorivUpSkeletonsGrade : Component
{
    string _appearEffect = "zo-rank-up";

    public void RespawnUnits()
    {
        var controller = GetComponent<ZorivSkeletonsController>()!;
        ZorivSkeletonSummoner[] kinds = [controller.Warriors, controller.Giants];
        // ToList is essential: the query is lazy, and the positions have to be taken before the
        // units are dissolved.
        var army = kinds.SelectMany(kind => kind.Group.Units.Select(unit => (kind, unit, place: unit.Transform.Position))).ToList();

        foreach (var (_, unit, _) in Enumerable.Reverse(army)) CompanionGroup.Dissolve(unit);
        controller.Revive.RemoveAllFallenSkeletons();

        foreach (var (kind, _, place) in army)
        {
            var promoted = kind.Summon(place, showsAppearEffect: false);
            World.Effects.Play(_appearEffect, promoted.Animation.Character);
            // The revive effect belonged to the old unit, so each replacement has to be offered it
            // again.
            controller.Revive.TryAddReviveStatusEffect(promoted, kind);
        }
    }
}
