/*
 * Rolls at the start of each hero turn for extra attacks, with a chance that grows with the energy
 * held. The handler is attached once at battle start and reads the stat each turn, so a later
 * change of the stat counts from the next turn.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each turn, the energy held is the hero's chance to attack again.</summary>
public sealed class EnergizedStrikeHexBehaviour : HexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EnergizedStrikeChancePerEnergy;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Positive;

    protected override void OnBattleStarted() => Hero.OnTurnStarted += HandleHeroTurnStarted;

    void HandleHeroTurnStarted()
    {
        // A stat of 0.05 and 6 energy give 0.3. Without energy there is no roll, and a success
        // spends none.
        var chance = Read(ActivationAttribute) * Energy;
        if (chance <= 0 || !World.Random.RollChance(chance)) return;

        Animations.PlayTrailFromEnergyToWorld(HexAnimationTrailVisual.Negative, Lane.LaneId, Lane.LaneId, Hero.Transform);
        ShowName(Hero, HexWorldPopUpTextColorType.Positive);
        Hero.Stats.AddModifier(SA.ExtraAttacksConsumable, Read(SA.PantheonStats.EnergizedStrikeAttacksToAdd), StatModType.Flat,
            ActivationAttribute.GetDefinitionId());
    }
}
