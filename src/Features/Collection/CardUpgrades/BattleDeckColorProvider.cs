/*
 * Looks up the base and shadow colours for a card rarity or a hero in the definition's lists of
 * colour schemes. Both lookups take the first scheme that matches and fall back to default colours
 * when none does.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class BattleDeckColorProvider : Definition, IBattleDeckColorsProvider
{
    List<RarityColorScheme> _rarityColorSchemes = [];
    List<HeroColorScheme> _heroColorSchemes = [];

    public (Color BaseColor, Color ShadowColor) GetColorsForRarity(SkillRarityType rarity) =>
        _rarityColorSchemes.Find(scheme => scheme.CardRarityType == rarity)?.Colors ?? default;

    /// <summary>
    /// Compares definition ids, so the hero passed in need not be the same object as the one in the
    /// scheme.
    /// </summary>
    public (Color BaseColor, Color ShadowColor) GetColorsForHeroDefinition(IHeroDefinition heroDefinition) =>
        _heroColorSchemes.Find(scheme => scheme.HeroDefinition.Id == heroDefinition.GetDefinitionId())?.Colors ?? default;

    public abstract class ColorScheme
    {
        public Color BaseColor;
        public Color ShadowColor;

        public (Color, Color) Colors => (BaseColor, ShadowColor);
    }

    public sealed class RarityColorScheme : ColorScheme
    {
        public SkillRarityType CardRarityType;
    }

    public sealed class HeroColorScheme : ColorScheme
    {
        public HeroDefinition HeroDefinition;
    }
}
