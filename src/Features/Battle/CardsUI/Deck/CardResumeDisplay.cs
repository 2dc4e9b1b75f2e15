using Brimvale.Common.Audio;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>The small card of one pick. It flashes when its effect acts, and fills up while it counts towards that.</summary>
public sealed class CardResumeDisplay : Component
{
    const float SwellSeconds = 0.2f;

    RevampUISkillCardItem _card;
    CardTooltip _tooltip;
    Text _counterText;
    CanvasGroup _sheen;

    /// <summary>Darkens the card from the top, down to its fill.</summary>
    Image _unfilled;

    /// <summary>The frame, painted in the colours of the card's hero or rarity.</summary>
    Image _cardBase;
    Image _cardShadow;

    string _appearSound;
    string _activationSound;
    string _fillSound;

    /// <summary>In fills a second: rising, draining, and rising again in the middle of a drain.</summary>
    float _fillLerpSpeed = 3;
    float _depleteLerpSpeed = 2;
    float _fillInterruptSpeed = 12;

    IAudioService _audio;
    IHapticService _haptics;
    BattleDeck _deck;
    IBattleDeckColorsProvider _colors;
    IHeroDecksService _heroDecks;
    GameConfig _gameConfig;
    float _targetFill = 1;
    float _currentLerpSpeed;
    bool _isDepleting;
    bool _isCounting;
    int _cachedMaximum;
    double _lastFlash = double.MinValue;

    public ISkillCardDefinition CardDefinition { get; private set; }

    public float CurrentFill
    {
        get => 1 - _unfilled.Amount;
        private set => _unfilled.Amount = 1 - value;
    }

    void Construct(IAudioService audio, IHapticService haptics, BattleDeck deck, IBattleDeckColorsProvider colors,
        IHeroDecksService heroDecks, GameConfig gameConfig) =>
        (_audio, _haptics, _deck, _colors, _heroDecks, _gameConfig) = (audio, haptics, deck, colors, heroDecks, gameConfig);

    public void SetData(ISkillCardDefinition card)
    {
        CardDefinition = card;
        _card.SetData(card, _deck.GetLevel(card));
        (_cardBase.Color, _cardShadow.Color) = GetColors(card);
    }

    /// <summary>Keeps its place in the grid, unseen, until it is shown.</summary>
    public void Hold() => _card.Object.SetActive(false);

    public void Show(bool instant)
    {
        _card.Object.SetActive(true);
        if (instant) return;
        _card.Object.JLandInScale(0.35f, 1.7f);
        _audio.PlaySfx(_appearSound);
        Glow();
    }

    public void Toggle(bool value)
    {
        CurrentFill = _targetFill = value ? 1 : 0;
        (_isDepleting, _isCounting) = (false, false);
    }

    public void UpdateCounter(int amount, int maximum)
    {
        _cachedMaximum = maximum;
        _counterText.Value = $"{amount}/{maximum}";
        _counterText.Object.SetActive(true);
    }

    public void SetCounterFill(float fillAmount)
    {
        if (fillAmount > 0) _audio.PlaySfx(_fillSound);

        // A card that has never counted stands full, which must not pass for a count that is complete.
        if (!_isCounting) CurrentFill = 0;
        _currentLerpSpeed = _isDepleting ? _fillInterruptSpeed : _fillLerpSpeed;
        (_targetFill, _isDepleting, _isCounting) = (Math.Clamp(fillAmount, 0, 1), false, true);
    }

    public void OnTriggered()
    {
        // Some cards act on every strike of a flurry; one swell at a time reads better than a blur.
        if (Clock.RealTime - _lastFlash < SwellSeconds || !_card.IsActiveAndEnabled) return;
        _lastFlash = Clock.RealTime;
        Transform.KillTweens(complete: true);
        Transform.ScaleTo(1.12f, SwellSeconds / 2).Looping(2, backAndForth: true).InRealTime();
        Glow();
        _haptics.TriggerLightImpact();
        _audio.PlaySfx(_activationSound);
    }

    protected override void OnUpdate()
    {
        if (!_isCounting) return;
        var step = (_isDepleting ? _depleteLerpSpeed : _currentLerpSpeed) * Clock.DeltaTime;
        CurrentFill += Math.Clamp(_targetFill - CurrentFill, -step, step);
        if (_isDepleting)
        {
            _isDepleting = CurrentFill > 0.01f;
        }
        else if (CurrentFill >= 0.999f)
        {
            if (_counterText.Object.ActiveSelf) UpdateCounter(0, _cachedMaximum);
            (_targetFill, _isDepleting) = (0, true);
        }
    }

    (Color Base, Color Shadow) GetColors(ISkillCardDefinition card)
    {
        var goesByRarity = _gameConfig.NewDecksConfig.IsEnabled && _gameConfig.NewDeckTweaksConfig.UseRarityMaterialsForHeroCards;
        if (card.IsHeroCard() && !goesByRarity)
        {
            if (_heroDecks.GetHeroesUsingSkill(card) is [var hero, ..]) return _colors.GetColorsForHeroDefinition(hero);
            Log.Error("Found no hero using this skill; applying rarity colors as fallback.");
        }
        return _colors.GetColorsForRarity(card.GetRarityData().GetRarityType());
    }

    void Glow()
    {
        World.Effects.Play("card-act", Transform).Scaled(1.35f);
        _sheen.Alpha = 1;
        _sheen.FadeTo(0, 0.45f).Eased(Ease.EaseInQuad);
    }

    void BUTTON_OnDisplayClicked() => _tooltip.Show(CardDefinition);
}
