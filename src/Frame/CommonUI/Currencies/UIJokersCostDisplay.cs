using Brimvale.Common.Jokers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows a price in jokers.</summary>
public sealed class UIJokersCostDisplay : Component
{
    Text _jokersText;
    Image _jokerIcon;

    /// <summary>The key of a text with {0} for the amount; without one the amount stands alone.</summary>
    string? _textFormat;

    IJokersService _jokersService;

    void Initialize(IJokersService jokersService) => _jokersService = jokersService;

    public void UpdateInfo(JokerType type, int amount)
    {
        _jokerIcon.Sprite = _jokersService.GetJokerDefinition(type).Icon;
        if (string.IsNullOrEmpty(_textFormat)) _jokersText.Value = amount.ToString();
        else _jokersText.SetKey(_textFormat, amount);
    }
}
