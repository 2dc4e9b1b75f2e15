using Brimvale.Engine;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The icon and the keys of the names of one stat.</summary>
public sealed class StatAttributeData
{
    public string StatId = "";
    public string? Icon;
    public string? FullName;
    public string? ShortName;
}

/// <summary>Shows which stat is meant.</summary>
public sealed class UIStatAttributeDisplay : Component
{
    public Image? TargetImage;
    public UICounter? TargetCounter;
    public Text? TargetFullNameText;
    public Text? TargetShortNameText;
    public List<StatAttributeData> Datas = [];

    public void ShowStatAttribute(string statAttributeId)
    {
        if (Datas.Find(candidate => candidate.StatId == statAttributeId) is not { } data)
        {
            Log.Error($"No data found for stat attribute {statAttributeId}");
            return;
        }

        TargetImage?.Sprite = data.Icon;
        TargetCounter?.Icon = data.Icon;
        TargetFullNameText?.Key = data.FullName;
        TargetShortNameText?.Key = data.ShortName;
    }
}
