/*
 * Fills a bonus text's numbered placeholders with its modifiers' values, padding when there are
 * too few.
 */
using Brimvale.Common.Utilities;

namespace Brimvale.Common.MetaStats;

public static class BonusDescription
{
    /// <summary>Puts the modifiers' coloured values into {0}, {1}, ...; a placeholder without a modifier reads "0".</summary>
    public static string Fill(string template, IEnumerable<SerializableMetaStatModifier> modifiers, Color valueColor, ILog? log)
    {
        var values = modifiers.Select(modifier => (object)modifier.GetValueString(valueColor)).ToList();
        // Indexes start at 0: a highest index of 2 needs three values, so one modifier leaves two
        // missing.
        var missing = StringFormatUtility.GetMaxPlaceholderIndex(template) + 1 - values.Count;
        if (missing > 0)
        {
            log?.Error($"Not enough strings to fill placeholders in description: {template}");
            // Without the padding, string.Format would throw on an index that has no value.
            values.AddRange(Enumerable.Repeat("0", missing));
        }

        return string.Format(template, values.ToArray());
    }
}
