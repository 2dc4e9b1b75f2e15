/*
 * Answers for the heroes' screens what can be bought now and how much is missing, from the state
 * of the hero, perk or cost alone.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

public static class HeroPrices
{
    public static bool CanLevelUp(this IHeroServiceItem hero) => hero.IsUnlocked() && !hero.IsMaxLevel() && hero.CanAffordToLevelUp();

    public static bool UsesDeckBuilder(this IHeroServiceItem hero, GameConfig config) =>
        config.DeckBuildingConfig.IsEnabled && hero.GetDefinition().UseDeckBuilder();

    public static bool CanBeLearnedNow(this IHeroPerkServiceItem perk) =>
        perk.GetHeroServiceItem().IsUnlocked() && perk.CanBePurchased() && perk.GetHeroTokensCostInfo().IsAffordable();

    /// <summary>
    /// 50 required and 20 available give 30. A gap too large for an int stops at 2147483647 instead
    /// of wrapping round, and a surplus gives a negative number, so call it only for a cost that is
    /// not affordable.
    /// </summary>
    public static int GetMissingAmount(this ICostInfo cost) => int.CreateSaturating(cost.GetRequiredAmount() - cost.GetAvailableAmount());

    /// <summary>The price with its icon, in red if the player is short of it.</summary>
    public static string GetPaintedText(this ICostInfo cost, bool isCoveredByAnOffer = false) => isCoveredByAnOffer || cost.IsAffordable()
        ? cost.GetCostTextWithIcon()
        : TextPainter.Paint(cost.GetCostTextWithIcon(), TextPainter.DefaultLightRedColor);
}
