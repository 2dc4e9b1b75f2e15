/*
 * Supplies the counting base class with the value of one stat and writes it as formatted text.
 * SetStatsContainer only stores the provider, so the text stays as it is until UpdateAndAnimate or
 * UpdateImmediately is called.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows the value of one stat.</summary>
public class UIStatDisplay : UIAnimatedValueDisplayBase
{
    public UIStatAttributeDisplay? StatAttributeDisplay;
    public Text ValueText;
    public StatValueFormatType ValueFormatType;
    public int DecimalPlaces;

    protected StatAttribute _stat;
    IStatValueProvider? _statValueProvider;

    public void SetStatsContainer(IStatValueProvider statValueProvider) => _statValueProvider = statValueProvider;

    protected override void OnCreated() => StatAttributeDisplay?.ShowStatAttribute(_stat.GetDefinitionId());

    /// <summary>
    /// Without a provider the value is zero, so an early update shows zero instead of failing.
    /// </summary>
    protected override BigFloat GetCurrentValue() => _statValueProvider?.GetStatValue(_stat.GetDefinitionId()) ?? BigFloat.Zero;

    protected override void DisplayCurrentDisplayValue() =>
        ValueText.Value = StatValueFormatter.FormatValue(_currentDisplayValue, ValueFormatType, DecimalPlaces);

    protected override void OnCountStarted() => (ValueText as UICounter)?.Swell();
}
