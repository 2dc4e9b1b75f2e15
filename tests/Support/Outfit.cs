using System.Globalization;
using Brimvale.Common.Gear;

namespace Brimvale.Testing;

/// <summary>Dresses the player in a whole set.</summary>
public static class Outfit
{
    const int SlotLevel = 9;

    /// <summary>Six pieces at level 9.</summary>
    /// <param name="outfit">"heron" is Rare, "heron+2" S-grade and so enhanced; ":legendary" after either names another rarity.</param>
    public static void Wear(this IGearService gear, string outfit)
    {
        var (words, rarityName) = (outfit.Split(':')[0].Split('+'), outfit.Split(':').ElementAtOrDefault(1) ?? "rare");
        var set = gear.AllSetDefinitions.First(set => set.GetDefinitionId() == $"set-{words[0]}");
        var rarity = gear.AllRarityDefinitions.First(rarity => rarity.GetDefinitionId() == $"gear-{rarityName}");
        foreach (var slot in Enum.GetValues<GearSlotType>())
        {
            gear.SetSlotLevel(slot, SlotLevel);
            gear.EquipItem(gear.AddRegularItem(gear.GetDefinitionForSetAndSlot(set, slot), rarity));
            if (words is not [_, var steps]) continue;

            var piece = gear.AddSGradeItem(gear.GetSGradeDefinitionForSetAndSlot(set, slot));
            for (var left = int.Parse(steps, CultureInfo.InvariantCulture); left > 0; left--)
                gear.IncreaseSGradeItemEnchantmentLevel(piece);
            gear.EquipItem(piece);
        }
    }
}
