using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One thing that a hero does in battle.</summary>
public sealed class UIHeroBackstoryRow : Component
{
    Image _icon;
    Text _text;
    Shape _plate;

    public void Show(string icon, string text, Color color) => (_icon.Sprite, _text.Value, _plate.Color) = (icon, text, color);
}
