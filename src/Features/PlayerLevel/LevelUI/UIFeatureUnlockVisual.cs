using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>A feature that brings no visual of its own: its icon, its name and, where there is room, a sentence about it.</summary>
public sealed class UIFeatureUnlockVisual : Component
{
    Image _icon;
    Text _name;
    Text? _sentence;

    public void Show(IFeatureUnlockData feature)
    {
        _icon.Sprite = feature.FeatureIcon;
        _name.SetKey(feature.NameTranslation.Key);
        _sentence?.SetKey($"{feature.NameTranslation.Key}.about");
    }
}
