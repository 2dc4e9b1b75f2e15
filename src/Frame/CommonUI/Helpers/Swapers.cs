using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Switches a widget between its two looks.</summary>
public interface ISwaper
{
    void Swap(bool on);
}

/// <summary>Gives the graphic on its object the first colour when on and the second when off.</summary>
public sealed class ColorSwaper : Component, ISwaper
{
    Color _color1 = Color.White;
    Color _color2 = Color.White;

    public void Swap(bool on) => GetComponent<Graphic>()?.Color = on ? _color1 : _color2;
}

/// <summary>Gives the image on its object the first look when on and the second when off.</summary>
public sealed class MaterialSwaper : Component, ISwaper
{
    Look _material1 = Look.Plain;
    Look _material2 = Look.Locked;

    public void Swap(bool on) => GetComponent<Image>()?.Look = on ? _material1 : _material2;
}

/// <summary>Gives its object one scale when on and another when off.</summary>
public sealed class ScaleSwapper : Component, ISwaper
{
    Vector2 _onScale = Vector2.One;
    Vector2 _offScale = Vector2.One;

    public void Swap(bool on) => Transform.LocalScale = on ? _onScale : _offScale;
}
