/*
 * Keeps four colours in private fields that no code here assigns, and hands them out through
 * getters, so that HeroDefinition can return the scheme by its interface without offering a way to
 * change it.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Heroes;

/// <summary>The colours of a hero's stat panel and frame.</summary>
public interface IHeroColorSchemeDefinition
{
    Color GetStatBackgroundColor1();
    Color GetStatBackgroundColor2();
    Color GetHeroFrameColor();
    Color GetHeroBGColor();
}

public sealed class HeroColorSchemeDefinition : Definition, IHeroColorSchemeDefinition
{
    Color _statBackgroundColor1;
    Color _statBackgroundColor2;
    Color _frameColor;
    Color _bgColor;

    public Color GetStatBackgroundColor1() => _statBackgroundColor1;
    public Color GetStatBackgroundColor2() => _statBackgroundColor2;
    public Color GetHeroFrameColor() => _frameColor;
    public Color GetHeroBGColor() => _bgColor;
}
