/*
 * Draws the offered hero and, if the provider has an entry for him, takes the background sprite
 * and the glow's colour from it. The provider is a definition with a list of such entries,
 * searched by the hero's id.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Offers;

/// <summary>A guest, alive, in front of his own background if he has one.</summary>
public sealed class UIHeroLimitedOneTimeOfferVisual : AUIHeroOfferVisual
{
    UIUnitDisplay _unitDisplay;
    Image _background;
    Graphic _rewardFX;
    HeroLimitedOneTimeOfferVisualProvider _heroLimitedOneTimeOfferVisualProvider;

    protected override void ShowHero(List<IReward> rewards)
    {
        // Throws if no hero is found, before the background or the glow changes.
        var hero = Required(_heroesService.FindOfferedHero(rewards));
        if (_heroLimitedOneTimeOfferVisualProvider.Find(hero) is { } look)
            (_background.Sprite, _rewardFX.Color) = (look.Sprite, look.Light);
        _unitDisplay.DisplayUnitAsync(hero).LogFailure();
    }
}

public sealed class HeroLimitedOneTimeOfferVisualProvider : Definition
{
    public List<LimitedOneTimeOfferVisualInfo> OfferVisualInfos = [];

    /// <summary>
    /// Ids are compared, not references, so another object for the same hero still matches. If a
    /// hero has two entries, the first wins.
    /// </summary>
    public LimitedOneTimeOfferVisualInfo? Find(IHeroDefinition hero) =>
        OfferVisualInfos.Find(info => info.HeroDefinition.GetDefinitionId() == hero.GetDefinitionId());
}

public sealed class LimitedOneTimeOfferVisualInfo
{
    public HeroDefinition HeroDefinition;

    /// <summary>Behind the hero.</summary>
    public string? Sprite;

    /// <summary>The colour of the glow around him.</summary>
    public Color Light = Color.White;
}
