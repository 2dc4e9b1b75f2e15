using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The frame and the portrait of a hero's tile, once locked and once unlocked.</summary>
public sealed class UIHeroBackground : Component
{
    public SceneObject UnlockedGO, LockedGO;
    public List<UIHeroIllustration> HeroIllustrations = [];

    /// <summary>Takes the hero's colour.</summary>
    Shape? _frame;

    public void Show(IHeroDefinition hero, float delay)
    {
        _frame?.Color = hero.GetHeroColorSchemeDefinition().GetHeroFrameColor();
        foreach (var illustration in HeroIllustrations) illustration.DisplayAsync(hero, delay).LogFailure();
    }
}
