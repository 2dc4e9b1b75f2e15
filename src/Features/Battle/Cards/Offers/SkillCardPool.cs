using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>The hero's deck as an offer sees it: what he may pick just now, what it costs him and what he can pay.</summary>
public sealed class SkillCardPool(SkillCardBehaviourHandler handler, UnitBehaviour hero, Func<int> getExperienceBalls,
    IEnumerable<ISkillCardDefinition> skillCards)
{
    public const int OfferSize = 3;

    /// <summary>Each card once, in the deck's order.</summary>
    public IReadOnlyList<ISkillCardDefinition> Cards { get; } = [.. skillCards.Distinct().Where(handler.IsOfThisBattle)];

    public int ExperienceBalls => getExperienceBalls();

    public IEnumerable<ISkillCardDefinition> Available => Cards.Where(card => handler.CanActivate(hero, card));

    public IEnumerable<ISkillCardDefinition> Affordable => Available.Where(card => GetPrice(card) <= ExperienceBalls);

    public IEnumerable<ISkillCardDefinition> Unaffordable => Available.Where(card => GetPrice(card) > ExperienceBalls);

    /// <summary>The affordable cards that are not too cheap for the balls held.</summary>
    public IEnumerable<ISkillCardDefinition> Worthwhile => Affordable.Where(handler.IsPotentialPriceIsSufficient);

    public int GetPrice(ISkillCardDefinition card) => SkillCardPrice.Discounted(handler.GetPrice(card), hero.Stats);

    public List<ISkillCardDefinition> AvailableById() => [.. Available.OrderBy(card => card.GetDefinitionId(), StringComparer.Ordinal)];
}
