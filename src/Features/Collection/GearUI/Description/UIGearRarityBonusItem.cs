using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>One line of a piece, dimmed behind a lock until the piece has its rarity.</summary>
public class UIGearRarityBonusItem : Component
{
    /// <summary>The powers of S-grade pieces have none.</summary>
    public Image? RarityColorIcon;

    SceneObject _lock;
    Text _descriptionText;
    float _lockedAlpha = 0.5f;

    public void ShowItem(IGearRarityBonusInfo rarityBonusInfo, ILocalizationService localization)
    {
        RarityColorIcon!.Color = rarityBonusInfo.RarityDefinition.Color;
        ShowLine(rarityBonusInfo.GenerateDescription(localization), rarityBonusInfo.IsUnlocked);
    }

    protected void ShowLine(string description, bool isUnlocked)
    {
        _lock.SetActive(!isUnlocked);
        _descriptionText.Value = description;
        _descriptionText.Alpha = isUnlocked ? 1 : _lockedAlpha;
    }
}
