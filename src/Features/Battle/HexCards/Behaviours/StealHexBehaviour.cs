/*
 * Moves one random card from this lane to the opposing one when the activation stat changes to a
 * value above zero. Subclasses set the category and may narrow CanBeStolen further. The override
 * leaves out the base handler, so the theft registers no trail ends of its own.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Takes a card from its own lane and gives it to the other one, which has bought the theft.</summary>
public abstract class StealHexBehaviour : HexBehaviour
{
    IBattleWithSkillCards _battle;
    IPantheonBattleLevelBehaviour _match;

    protected abstract SkillCategory Category { get; }

    /// <summary>What the log calls the loot.</summary>
    protected abstract string Kind { get; }

    string Kinds => Category == SkillCategory.HexTool ? Kind : Kind + "s";

    void Construct(IBattleWithSkillCards battle, IPantheonBattleLevelBehaviour match) => (_battle, _match) = (battle, match);

    protected virtual bool CanBeStolen(ISkillCardDefinition card) => card.GetSkillCategory() == Category;

    protected override void HandleActivationStatChange(BigFloat value)
    {
        if (value <= 0) return;

        var held = _battle.GetAcquiredSkillCardIds();
        // The draw is made only among cards that are both held now and open to theft.
        var loot = World.Random.PickOrNone(_match.GetAllHexCards()
            .Where(card => held.Contains(card.GetDefinitionId()) && CanBeStolen(card)));
        if (loot == null)
        {
            Log.Error($"Found no hex {Kinds} cards activated when trying to steal a {Kind}");
            return;
        }

        // The card is switched off here before the other lane gets it, at a price of zero.
        Lane.PantheonPlayerSkills.DeactivateSkill(loot);
        Lane.OpponentLaneLevelBehaviour.PantheonPlayerSkills.BuyStolenSkills(new BuySkillsData([loot], BallsToPay: 0));
    }
}
