using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed class UIGearFilterButton : Component
{
    public GearFilterMode FilterMode;
    public GearSlotType Slot;
    Graphic _icon;
    SceneObject _underline;
    float _iconScaleSelected = 1.3f;
    Color _iconColorSelected = Palette.Gold;
    float _animationDuration = 0.25f;

    public void Animate(bool on)
    {
        _icon.Transform.KillTweens();
        _icon.Transform.ScaleTo(on ? _iconScaleSelected : 1, _animationDuration).InRealTime();
        _icon.TintTo(on ? _iconColorSelected : Color.White, _animationDuration);
        _underline.SetActive(on);
    }

    public void SetImmediately(bool on)
    {
        _icon.Transform.LocalScale = new Vector2(on ? _iconScaleSelected : 1);
        _icon.Color = on ? _iconColorSelected : Color.White;
        _underline.SetActive(on);
    }

    void BUTTON_Click() => GetComponentInParent<UIGearFiltersCell>()!.BUTTON_SelectFilter(this);
}
