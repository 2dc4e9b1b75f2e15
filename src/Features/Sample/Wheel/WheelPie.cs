using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>One slice of the wheel. Unturned, it ends at the bottom, going clockwise.</summary>
public sealed class WheelPie : Component
{
    Text labelTXT;
    Image image;
    Image icon;
    Transform contentPivot;

    UIOffersConfigSO _uiConfig;

    /// <summary>Of several items it shows the last.</summary>
    public void Setup(float angle, Reward reward, float fillAmount, Color color)
    {
        contentPivot.LocalRotation = 180 - angle / 2;
        image.Transform.LocalRotation = 180 - angle;
        (image.Amount, image.Color) = (fillAmount, color);
        if (reward.items is not [.., var entry]) return;
        labelTXT.Value = $"{entry.quantity}";
        icon.Sprite = _uiConfig.GetItemImageById(entry.item?.name);
    }

    void Construct(UIOffersConfigSO uiConfig) => _uiConfig = uiConfig;
}
