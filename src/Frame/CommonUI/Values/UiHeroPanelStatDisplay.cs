/*
 * Shows a hero's stat and, while he can level up and the player can afford it, appends the gain
 * and changes the background colour. Changes in cards or tokens redraw the text around the number
 * already shown; a new stat value comes in only through the base class's update methods. The
 * tokens service must be set before a hero is given, since listening starts and stops on it.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A stat of the hero screen, which adds what the next level would bring as soon as the player can pay for it.</summary>
public sealed class UiHeroPanelStatDisplay : UIStatDisplay
{
    const float PulseScale = 1.2f;
    const float PulseSeconds = 0.1f;

    Graphic? _background;
    Color _backgroundAvailable = Color.White;
    Color _backgroundUnavailable = Color.White;
    IHeroServiceItem? _hero;
    IStatValueProvider? _nextLevel;
    IHeroTokensService _heroTokensService;
    Tween? _pulse;

    void Initialize(IHeroTokensService heroTokensService) => _heroTokensService = heroTokensService;

    /// <summary>Follows a hero until the display is disabled or given another. Stats that hold more than
    /// his own come with those of his next level.</summary>
    public void Initialize(IMetaStatsContainer stats, IHeroServiceItem hero, IStatValueProvider? nextLevel = null)
    {
        // Must run before _hero is replaced, or the former hero would keep the handler. It also
        // keeps repeated calls from adding a second token handler.
        StopListening();
        SetStatsContainer(stats);
        (_hero, _nextLevel) = (hero, nextLevel);
        hero.OnCardsAmountChanged += RefreshDisplayValue;
        _heroTokensService.OnAmountChanged += OnTokensChanged;
        RefreshDisplayValue();
    }

    public void RefreshDisplayValue() => DisplayCurrentDisplayValue();

    protected override void OnDisabled() => StopListening();

    protected override void DisplayCurrentDisplayValue()
    {
        var isAvailable = _hero != null && _hero.GetLevel() < _hero.GetMaxLevel() && _hero.CanAffordToLevelUp();
        // The gain is worked out only when isAvailable is true, which guarantees NextLevelGain a
        // hero.
        var gain = isAvailable ? $" ({StatValueFormatter.FormatValue(NextLevelGain(), StatValueFormatType.PlusFlat)})" : "";
        _background?.Color = isAvailable ? _backgroundAvailable : _backgroundUnavailable;
        var value = NumberFormatter.Format(_currentDisplayValue);
        ValueText.Value = isAvailable ? value + TextPainter.Paint(gain, TextPainter.DefaultStatValueColor) : value;
    }

    protected override void OnCountStarted()
    {
        // The text grows during the first 0.1 s and shrinks from 0.4 s to 0.5 s, so it is back at
        // scale 1 as the count ends.
        _pulse?.Kill();
        _pulse = World.Tweens.Sequence()
            .At(0, ValueText.Transform.ScaleTo(PulseScale, PulseSeconds))
            .At(CountSeconds - PulseSeconds, ValueText.Transform.ScaleTo(1, PulseSeconds))
            .InRealTime()
            .BoundTo(this);
    }

    BigFloat NextLevelGain()
    {
        if (_nextLevel != null) return _nextLevel.GetStatValue(_stat.GetDefinitionId()) - GetCurrentValue();

        // Flat values are summed and multiplied by the factor at the end. A flat 100, then a
        // PercentAdd of 10 and a PercentMult of 20, give 100 * 1.1 * 1.2 = 132; with a current
        // value of 120 the gain is 12.
        var (flat, factor) = (BigFloat.Zero, BigFloat.One);
        var next = _hero!.GetHeroNextLevelMetaStatsProvider();
        // Disposes the provider on leaving the method if it is disposable; otherwise this is null
        // and using does nothing.
        using var following = next as IDisposable;
        foreach (var (attribute, modifier, _) in next.GetMetaStatAttributeModifiers())
        {
            if (attribute != _stat) continue;
            if (modifier.Type == StatModType.PercentAdd) factor += modifier.Value / 100;
            else if (modifier.Type == StatModType.PercentMult) factor *= 1 + modifier.Value / 100;
            else flat += modifier.Value;
        }

        return flat * factor - GetCurrentValue();
    }

    void OnTokensChanged(int amount) => RefreshDisplayValue();

    void StopListening()
    {
        _hero?.OnCardsAmountChanged -= RefreshDisplayValue;
        _heroTokensService.OnAmountChanged -= OnTokensChanged;
    }
}
