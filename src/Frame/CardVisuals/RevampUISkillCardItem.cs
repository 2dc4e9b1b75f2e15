/*
 * Dresses a card view for one definition and level. SetData stores both and, when either has
 * changed, calls SetUpgradeData, which turns the level into a star count and picks the frame, art,
 * effects, mask and tilt by it. Both Construct overloads must have run before that, as it uses
 * their services. GetHeroDefinition is a separate query on the stored card and gives null while
 * there is none.
 */
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>A card's frame, picture and name, large or small. It grows richer with the upgrade stars of the shown level.</summary>
public sealed class RevampUISkillCardItem : Component
{
    /// <summary>Its drawing is kept, and painted in the card's colours.</summary>
    Image _cardFrameImage;

    /// <summary>Shows the card's icon, unless the card has a foreground of its own.</summary>
    Image _fallbackImage;

    /// <summary>
    /// A view may lack the nullable parts from here on; the code that uses them skips what is
    /// missing.
    /// </summary>
    Text? _name;
    SceneObject? _cardArtBackgroundContainer;
    SceneObject? _cardArtForegroundContainer;
    SceneObject? _frameVFXContainer;
    SceneObject? _backgroundVFXContainer;
    SceneObject? _glowVFXContainer;
    Template? _frameVFXFallback;
    Template? _backgroundVFXFallback;
    CardVisualReadyFader? _visualReadyFader;
    CardTiltController? _tiltController;
    /// <summary>
    /// Keeps the tilt on whatever the number of stars.
    /// </summary>
    bool _forceTilt;

    /// <summary>Keeps the picture in its window; with enough stars it lets go, and the picture grows out over the frame.</summary>
    Box? _frameBreakMask;

    float _frameBreakScale = 1.28f;

    IInstantiator _instantiator;
    ILocalizationService _localization;
    ICardUpgradeService _cardUpgrades;
    IHeroDecksService _heroDecks;
    IRarityCardMaterialProvider _rarityMaterials;
    GameConfig _gameConfig;
    ISkillCardDefinition? _skillCardDefinition;
    int _level;

    void Construct(
        IInstantiator instantiator, ILocalizationService localization, ICardUpgradeService cardUpgrades, IHeroDecksService heroDecks) =>
        (_instantiator, _localization, _cardUpgrades, _heroDecks) = (instantiator, localization, cardUpgrades, heroDecks);

    void Construct(IRarityCardMaterialProvider rarityMaterials, GameConfig gameConfig) =>
        (_rarityMaterials, _gameConfig) = (rarityMaterials, gameConfig);

    public ISkillCardDefinition? GetSkillCardDefinition() => _skillCardDefinition;

    public int GetCurrentLevel() => _level;

    /// <summary>The one hero whose own card this is; none for a card that all share.</summary>
    public IHeroDefinition? GetHeroDefinition()
    {
        if (_skillCardDefinition is not { } card || !card.IsHeroCard()) return null;

        var heroes = _heroDecks.GetHeroesUsingSkill(card).ToList();
        if (heroes is [var hero]) return hero;

        var id = card.GetDefinitionId();
        // No hero is only a warning and several are an error, but both give the caller null.
        if (heroes.Count == 0) Log.Warning($"Skill card {id} is flagged as hero card but not in any hero deck");
        else Log.Error($"Skill card {id} wrongly flagged as hero card as it is used by more than one hero");
        return null;
    }

    public void SetData(ISkillCardDefinition skillCardDefinition, int upgradeLevel, bool animateReveal = false)
    {
        // Must be worked out before the fields are overwritten, or it would be true on each call.
        var isSame = skillCardDefinition == _skillCardDefinition && upgradeLevel == _level;
        (_skillCardDefinition, _level) = (skillCardDefinition, upgradeLevel);
        _name?.Value = skillCardDefinition.GetName(_localization);
        if (!isSame) SetUpgradeData(upgradeLevel);

        _visualReadyFader ??= GetComponentInParent<CardVisualReadyFader>();
        if (!animateReveal)
        {
            _visualReadyFader?.SetReadyImmediate();
        }
        else if (!isSame)
        {
            // Hides the card at once, so that the fade starts from there. A repeat of the same
            // card and level with animateReveal leaves the fader alone, and the card does not
            // blink.
            _visualReadyFader?.MarkLoading();
            _visualReadyFader?.Reveal();
        }
    }

    /// <summary>
    /// Redraws for the given level without storing it: GetCurrentLevel and the comparison in
    /// SetData keep to the level last given to SetData. A card must have been set before.
    /// </summary>
    public void SetUpgradeData(int currentLevel)
    {
        var card = _skillCardDefinition!;
        var visual = card.GetCardVisualDefinition();
        // A card without an upgrade item counts as having no stars.
        var stars = _cardUpgrades.GetServiceItem(card.GetDefinitionId())?.GetStarLevelForLevel(currentLevel) ?? 0;

        // Replaces what follows the first colon: "frame:a" with the ramp "b" becomes "frame:b".
        _cardFrameImage.Sprite = $"{_cardFrameImage.Sprite!.Split(':')[0]}:{GetFrameRamp(card, visual.Materials, stars)}";
        _fallbackImage.Sprite = card.GetIcon();
        _fallbackImage.Object.SetActive(_cardArtForegroundContainer is null || visual.Foregrounds.Count == 0);
        ReplaceInContainer(_cardArtBackgroundContainer, AtStep(visual.Backgrounds, stars));
        ReplaceInContainer(_cardArtForegroundContainer, AtStep(visual.Foregrounds, stars));
        // Below its step the container is only emptied; from the step on, the fallback stands in
        // for a card without an effect of its own.
        ReplaceInContainer(_frameVFXContainer, stars >= visual.FrameVFXStepIndex ? visual.FrameVFX ?? _frameVFXFallback : null);
        ReplaceInContainer(
            _backgroundVFXContainer, stars >= visual.BackgroundVFXStepIndex ? visual.BackgroundVFX ?? _backgroundVFXFallback : null);
        _glowVFXContainer?.SetActive(stars >= visual.GlowVFXStepIndex);
        _frameBreakMask?.Clips = stars < visual.FrameBreakStepIndex;
        // Reads the Clips value set just above. With a step index of 3, 2 stars clip at scale 1,
        // while 3 stars stop clipping and use _frameBreakScale.
        _frameBreakMask?.Transform.LocalScale = new Vector2(_frameBreakMask.Clips ? 1 : _frameBreakScale);
        _tiltController?.Enabled = _forceTilt || stars >= visual.CardTiltStepIndex;
    }

    string GetFrameRamp(ISkillCardDefinition card, List<string> ownRamps, int stars)
    {
        var rarity = card.GetRarityData();
        var goesByRarity = card.IsHeroCard() && _gameConfig.NewDecksConfig.IsEnabled
            && _gameConfig.NewDeckTweaksConfig.UseRarityMaterialsForHeroCards;
        var rarityRamps = goesByRarity ? _rarityMaterials.GetMaterialsForRarity(rarity.GetRarityType()) : null;
        // The rarity's ramps come first, then the card's own, then what follows the last colon of
        // the rarity's background. An empty list gives null, which passes the choice on.
        return AtStep(rarityRamps ?? [], stars) ?? AtStep(ownRamps, stars) ?? rarity.GetCardBackground().Split(':')[^1];
    }

    /// <summary>
    /// Stars beyond the last step stay on it: with 3 steps, 1 star takes index 1 and 5 stars take
    /// index 2.
    /// </summary>
    static T? AtStep<T>(IReadOnlyList<T> steps, int stars) where T : class =>
        steps.Count == 0 ? null : steps[Math.Min(stars, steps.Count - 1)];

    void ReplaceInContainer(SceneObject? container, Template? content)
    {
        if (container is null) return;
        foreach (var child in container.Children)
        {
            child.SetActive(false);
            child.Destroy();
        }

        if (content != null) _instantiator.Instantiate(content, container);
    }
}
