using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>What the chests say in the same way.</summary>
static class GearChestTexts
{
    /// <summary>Paler than the colour itself, which is hard to read on the chests' dark ground.</summary>
    public static string Paint(this ILocalizationService texts, StringWithTranslation name, Color color) =>
        TextPainter.Paint(texts.GetTranslation(name), Color.Lerp(color, Color.White, 0.35f));

    public static string Paint(this ILocalizationService texts, IGearRarityDefinition rarity) => texts.Paint(rarity.Name, rarity.Color);

    public static string Guarantee(this ILocalizationService texts, string what, int opensLeft) =>
        texts.GetTranslation("gear.chest.guarantee", what, TextPainter.Paint($"{opensLeft}", Palette.Gold));

    /// <summary>A small share has four decimals, so that it never reads as nothing.</summary>
    public static string Percent(float share) =>
        (share * 100).ToString(share >= 0.001f ? "0.00" : "0.0000") + "%";
}
