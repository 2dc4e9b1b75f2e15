using Brimvale.Common.Gear;
using Brimvale.Common.Localization;

namespace Brimvale.UI.Gear;

/// <summary>One power of an S-grade piece, behind as many pips as the piece has when it gains it.</summary>
public sealed class UISGearEnhancementBonusItem : UIGearRarityBonusItem
{
    List<SceneObject> _enhancementIcons = [];

    public void ShowEnhancementItem(GearTriggerEffectEntry info, bool isUnlocked, int enhancementLevel, ILocalizationService localization)
    {
        foreach (var (index, icon) in _enhancementIcons.Index()) icon.SetActive(index <= enhancementLevel);
        ShowLine(info.GenerateDescription(localization), isUnlocked);
    }
}
