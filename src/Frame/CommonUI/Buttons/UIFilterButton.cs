/*
 * Gives a filter button its chosen or plain look through icon scale, icon colour and underline.
 * Animate fades between the two in real time, while SetImmediately assigns the same end values at
 * once; a change to either look belongs in both.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>One of a row of filters. The chosen one is larger and underlined.</summary>
public abstract class UIFilterButton : Component
{
    Graphic _icon;
    SceneObject _underline;
    float _iconScaleSelected = 1.3f;
    Color _iconColorSelected = Palette.Gold;
    float _animationDuration = 0.25f;

    public void Animate(bool on)
    {
        // A quick second tap would otherwise leave two scalings running against each other.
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
}
