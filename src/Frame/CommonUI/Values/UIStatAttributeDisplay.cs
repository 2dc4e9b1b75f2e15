using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows which stat is meant, with the icon and names that the stat sheet gives it.</summary>
public sealed class UIStatAttributeDisplay : Component
{
    public Image? TargetImage;
    public UICounter? TargetCounter;
    public Text? TargetFullNameText;
    public Text? TargetShortNameText;

    public void ShowStatAttribute(string statAttributeId)
    {
        if (SA.Find(statAttributeId) is not BaseStatAttribute stat)
        {
            Log.Error($"No data found for stat attribute {statAttributeId}");
            return;
        }

        TargetImage?.Sprite = stat.Icon;
        TargetCounter?.Icon = stat.Icon;
        TargetFullNameText?.Key = stat.Name.Key;
        TargetShortNameText?.Key = stat.ShortName.Key;
    }
}
