/*
 * Turns one cheat into a row of controls. Show picks the control by the cheat's type, fills it in
 * and wires its event to the use callback, through which each action passes, so the caller decides
 * how and when it is carried out. A row serves one call of Show: handlers are added and never
 * removed, so a second call would leave those of the first cheat at work.
 */
using System.Globalization;
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>One cheat of any kind: of the controls in its template it shows those that the kind needs.</summary>
public sealed class UICheatRow : Component
{
    /// <summary>Options with longer names get a line each.</summary>
    const int ShortOption = 14;

    Text _label;
    UITextField _field;
    UIButton _set;
    UIButton _button;
    UIToggle _switch;
    Grid _options;
    Template<UIButton> _option;
    string _value = "";

    IInstantiator _instantiator;

    /// <summary>Also once the keyboard has left the field, until its text is set.</summary>
    public bool IsBeingTyped => _field.IsFocused || _field.Value != _value;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <param name="use">Carries out what the developer has asked for.</param>
    public void Show(Cheat cheat, Action<Action> use)
    {
        Object.Name = _label.Value = cheat.Label;
        switch (cheat)
        {
            case CheatButton button:
                // The button carries the label itself, so the separate one would repeat it.
                _label.Object.SetActive(false);
                Shown(_button).Value = button.Label;
                _button.Click += () => use(button.Run);
                break;
            case CheatSwitch toggle:
                // The state is set before the handler is attached, so showing it cannot run the
                // cheat.
                Shown(_switch).SetQuietly(toggle.IsOn);
                _switch.Changed += isOn => use(() => toggle.Set(isOn));
                break;
            case CheatText text:
                ShowField(text.Value, typed => use(() => text.Set(typed)));
                break;
            case CheatNumber number:
                ShowField(number.Value.ToString(CultureInfo.InvariantCulture), typed =>
                {
                    // Text that is no whole number is dropped without a word, and stays in the
                    // field.
                    if (BigInteger.TryParse(typed, CultureInfo.InvariantCulture, out var value)) use(() => number.Set(value));
                });
                break;
            case CheatChoice choice:
                ShowOptions(choice, use);
                break;
        }
    }

    static T Shown<T>(T control) where T : Component
    {
        control.Object.SetActive(true);
        return control;
    }

    void ShowField(string value, Action<string> submit)
    {
        // The value is remembered beside the field, because IsBeingTyped compares the two to
        // notice unfinished input.
        Shown(_field).Value = _value = value;
        _field.Submitted += submit;
        Shown(_set).Click += () => submit(_field.Value);
    }

    void ShowOptions(CheatChoice choice, Action<Action> use)
    {
        Shown(_options);
        if (choice.Options.Any(option => option.Length > ShortOption))
        {
            // The single column gets the width of the whole old row, so this must be worked out
            // before Columns changes: 3 cells of 100 with gaps of 10 give (100 + 10) * 3 - 10 =
            // 320.
            _options.Cell = _options.Cell with { X = (_options.Cell.X + _options.Gap.X) * _options.Columns - _options.Gap.X };
            _options.Columns = 1;
        }
        foreach (var (index, option) in choice.Options.Index())
        {
            var button = _instantiator.Instantiate(_option, _options.Object);
            button.Value = Text.Escape(option);
            if (index == choice.Chosen) button.Style = ButtonStyle.Positive;
            button.Click += () => use(() => choice.Choose(index));
        }
    }
}
