using Brimvale.Common.SkillCards;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Testing;

/// <summary>Chooses cards with a little sense: heals when hurt, else takes the rarest card that it can pay, attacks first.</summary>
sealed class CardPlayer(TestGame game, int seed)
{
    const float HealsBelow = 0.45f;

    /// <summary>With so many times a reroll's price in the purse, an offer of nothing but free cards is worth replacing.</summary>
    const int RerollReserve = 4;

    readonly SeededRandom _random = new(seed);

    public bool PicksAtRandom { get; set; }

    /// <returns>Whether the offer was ready and something was pressed.</returns>
    public bool TryChoose(float health)
    {
        if (game.World.Find<RevampSelectSkillPanel>() is not { } panel) return false;
        if (!panel.Items.All(item => CanvasGroup.AllowsInput(PriceOf(item).Object)) || !game.Player.CanPress("reroll")) return false;

        var purse = game.Get<PlayerSkills>();
        var choice = panel.Items.Where(item => purse.IsSkillCardAffordable(item.Skill))
            .MaxBy(item => (PicksAtRandom ? 0 : Worth(item.Skill, health)) + _random.Value());
        var isPoor = choice == null || choice.Skill.GetPrice(0) == 0;

        if (isPoor && !PicksAtRandom && purse.ExperienceBalls >= purse.GetRerollCost() * RerollReserve) game.Player.Press("reroll");
        else if (choice == null) game.Player.Press("goOn");
        else game.Player.Press(PriceOf(choice));
        return true;
    }

    static Box PriceOf(RevampUISkillItem item) => item.Object.FindChild("price")!.GetComponent<Box>()!;

    // The choice adds up to 1 by chance, so that cards of about the same worth are all tried.
    static float Worth(ISkillCardDefinition card, float health)
    {
        if (card is HealSkillCard) return health < HealsBelow ? 10 + card.GetPrice(0) / 50f : 0.5f;
        if (card.GetPrice(0) == 0) return -1;

        return 2 + (int)card.GetRarityData().GetRarityType() + card.GetSkillCategory() switch
        {
            SkillCategory.Attack or SkillCategory.Cool => 0.5f,
            SkillCategory.Utility => -0.75f,
            _ => 0,
        };
    }
}
