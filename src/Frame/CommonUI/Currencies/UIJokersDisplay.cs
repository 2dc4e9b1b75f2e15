using Brimvale.Common.Jokers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows how many jokers of one kind the player has.</summary>
public sealed class UIJokersDisplay : Component
{
    JokerType _jokerType;
    Text _jokersText;

    /// <summary>Not needed when the text is a counter, which has an icon of its own.</summary>
    Image? _jokerIcon;

    /// <summary>Shows "3/10" instead of "3".</summary>
    bool _displayMax;

    IJokersService _jokersService;

    void Initialize(IJokersService jokersService) => _jokersService = jokersService;

    public void SetJokerType(JokerType jokerType)
    {
        _jokerType = jokerType;
        var definition = _jokersService.GetJokerDefinition(jokerType);
        var amount = _jokersService.GetAmount(jokerType);
        _jokerIcon?.Sprite = definition.Icon;
        (_jokersText as UICounter)?.Icon = definition.Icon;
        _jokersText.Value = _displayMax ? $"{amount}/{definition.Max}" : amount.ToString();
    }

    protected override void OnEnabled()
    {
        _jokersService.OnAmountChanged += OnAmountChanged;
        SetJokerType(_jokerType);
    }

    protected override void OnDisabled() => _jokersService.OnAmountChanged -= OnAmountChanged;

    void OnAmountChanged(JokerType jokerType, long amount)
    {
        if (jokerType == _jokerType) SetJokerType(jokerType);
    }
}
