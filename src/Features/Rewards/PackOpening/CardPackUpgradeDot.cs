using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>One click that may make a pack better. It lies over its own shadow, and flares up as it is used.</summary>
public sealed class CardPackUpgradeDot : Component
{
    const float FlareSeconds = 0.3f;

    Image _activeImage;
    bool _isUsed;

    public void Toggle(bool active)
    {
        if (active != _isUsed) return;
        _isUsed = !active;
        _activeImage.Transform.ScaleTo(active ? 1 : 2.4f, FlareSeconds).Eased(Ease.EaseOutQuad).InRealTime();
        _activeImage.FadeTo(active ? 1 : 0, FlareSeconds);
    }
}
