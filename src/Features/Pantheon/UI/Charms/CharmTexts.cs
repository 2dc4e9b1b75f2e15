using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;

namespace Brimvale.UI.Pantheon;

static class CharmTexts
{
    /// <summary>What a charm gives in a slot of that level; one that is still locked counts as level 1.</summary>
    public static string ValueText(this IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel, Color color) =>
        charm.ModifierDefinition.Modifier.GetValueString(charm.ValueAtLevel(Math.Max(1, slotLevel)), color);

    /// <summary>The same with the charm's name, as in "+6% Attack".</summary>
    public static string BonusText(this IPantheonUnitModifierWithProgressionDefinition charm, int slotLevel, Color color,
        ILocalizationService localization) =>
        $"{charm.ValueText(slotLevel, color)} {localization.GetTranslation(charm.ModifierDefinition.Name)}";
}
