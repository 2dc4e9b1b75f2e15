/*
 * Defines the simple rows of the debug screen and the templates they are made from. Code takes a
 * template from Screen.Rows, makes a row from it in a container, and then fills it once through
 * its Show, Edit or Offer method.
 */
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

public sealed class DebugRowTemplates
{
    public Template<Label> label;
    public Template<DebuggerKeyValuePair> keyValuePair;
    public Template<DebuggerKeyInputPair> keyInputPair;
    public Template<DebuggerKeyButtonPair> keyButtonPair;
    public Template<DebuggerLabelAndDivider> labelAndDivider;
    public Template<KestrovaPaginationDebugger> pagination;
    public Template<ShopProductDebug> product;
    public Template<ShopProductLabel> productLabel;
}

/// <summary>
/// Common base of the rows that carry a key; a subclass adds what stands beside it.
/// </summary>
public abstract class DebuggerKeyRow : Component
{
    Text _keyText;

    public void ShowKey(string key) => _keyText.ShowPlain(key);
}

public sealed class DebuggerLabelAndDivider : DebuggerKeyRow;

public sealed class DebuggerKeyValuePair : DebuggerKeyRow
{
    const int LongestValue = 1000;
    const int LettersInALine = 32;

    Text _valueText;

    /// <summary>
    /// Takes any object: null becomes an empty text. Long words are broken first, and the limit
    /// then applies to the broken text.
    /// </summary>
    public void ShowValue(object? value) => _valueText.ShowPlain(DocumentTexts.BreakLongWords($"{value}", LettersInALine), LongestValue);
}

public sealed class DebuggerKeyInputPair : DebuggerKeyRow
{
    TextField _inputText;

    public void Edit(string value, Action<string> onEnded)
    {
        // Filled before the handler is attached, so setting the first value cannot count as an
        // edit.
        _inputText.Value = value;
        _inputText.Ended += onEnded;
    }
}

public sealed class DebuggerKeyButtonPair : DebuggerKeyRow
{
    Text _buttonTitle;
    Button _button;

    public void Offer(string title, Action onClick)
    {
        _buttonTitle.Value = title;
        // Handlers add up: a second Offer on the same row would make one click run both actions.
        _button.Click += onClick;
    }
}
