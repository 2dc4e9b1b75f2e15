using System.Numerics;
using Brimvale.Engine.Interface;

namespace Zarnok.Debugging;

/// <summary>Draws any widget, with those of its parts that the widget needs.</summary>
public sealed class DebugRow : Component
{
    const int LongestValue = 4000;

    Shape _plate;
    Button _wholeRow;
    SceneObject _line;
    Image _image;
    Text _caption;
    Text _value;
    Text _sign;
    Text _details;
    TextField _field;
    Button _smallButton;
    Text _smallLabel;
    Button _wideButton;
    Text _wideLabel;
    Toggle _switch;
    Toggle _checkbox;
    Color _headingColor;
    Color _warningColor;

    /// <summary>A longer value goes under its caption.</summary>
    int _longestBeside = 26;

    Screen _page;

    public Widget Widget { get; private set; }

    public void Show(Widget widget, Screen page)
    {
        (Widget, _page) = (widget, page);
        widget.Changed += Draw;
        if (widget.Section is { } section) section.Changed += Draw;
        Object.Destroyed += StopListening;
        Draw();
    }

    public void Discard()
    {
        StopListening();
        Object.SetActive(false);
        Object.Destroy();
    }

    void StopListening()
    {
        Widget.Changed -= Draw;
        if (Widget.Section is { } section) section.Changed -= Draw;
    }

    void Draw()
    {
        Object.SetActive(Widget.IsVisible);
        _wholeRow.Object.SetActive(Widget is DebugMenuItemButton or DebugHideableSection or DebugCheckboxButton);
        switch (Widget)
        {
            case DebugTextPair pair:
                Say(pair.Caption, pair.Value);
                if (pair.IsWarning) _caption.Color = _value.Color = _details.Color = _warningColor;
                if (pair.HasCopyButton) Offer(_smallButton, _smallLabel, "Copy");
                break;
            case DebugRowLabel row:
                Say(row.Name, string.Join("  |  ", row.Values));
                break;
            case DebugButtonWithInputField button:
                DrawButton(button);
                break;
            case DebugCheckboxButton box:
                Say(box.Label);
                var toggle = box is DebugToggleButton ? _switch : _checkbox;
                toggle.Object.SetActive(true);
                toggle.SetQuietly(box.Toggled);
                break;
            case DebugMenuItemButton item:
                Say(item.Title, item.Count?.ToString() ?? "");
                Write(_sign, ">");
                _image.Object.SetActive(item.Image != null);
                (_image.Sprite, _image.Color) = (item.Image, item.Color);
                break;
            case DebugHideableSection section:
                Say(section.Title);
                Write(_sign, section.IsOpened ? "-" : "+");
                _plate.Color = _headingColor;
                break;
            case DebugSpace space:
                _line.SetActive(false);
                (_plate.Hug, _plate.Size) = (Axes.None, new Vector2(_plate.Size.X, Math.Max(1, space.Height)));
                _plate.Color = space.IsRule ? _headingColor : Color.Clear;
                break;
        }
    }

    void DrawButton(DebugButtonWithInputField button)
    {
        if (button.Input == EDebugInput.None)
        {
            Offer(_wideButton, _wideLabel, button.Label);
            return;
        }

        Say(button.Label);
        _field.Object.SetActive(true);
        _field.DigitsOnly = button.Input == EDebugInput.Integer;
        _field.Value = button.Text;
        if (_field.Placeholder is { } hint) hint.Value = button.Placeholder;
        if (button.HasButton) Offer(_smallButton, _smallLabel, "Go");
    }

    void Say(string caption, string value = "")
    {
        if (caption == "") (caption, value) = (value, "");
        var isLong = value.Length > _longestBeside || value.Contains('\n');
        Write(_caption, caption);
        Write(_value, isLong ? "" : value);
        Write(_details, isLong ? value : "");
    }

    static void Write(Text text, string words)
    {
        text.Object.SetActive(words != "");
        text.Value = words.Length > LongestValue ? $"{words[..LongestValue]}..." : words;
    }

    static void Offer(Button button, Text label, string words)
    {
        button.Object.SetActive(true);
        label.Value = words;
    }

    void FIELD_Changed(string text) => ((DebugButtonWithInputField)Widget).Text = text;

    void FIELD_Submitted(string text) => BUTTON_Press();

    void TOGGLE_Changed(bool isOn) => BUTTON_Press();

    void BUTTON_Press()
    {
        if (Widget is DebugTextPair pair) pair.TextToCopy().CopyToClipboard(World.Device);
        else if (Widget is DebugButtonWithInputField button) button.Press();
        else if (Widget is DebugMenuItemButton item) item.Press();
        else if (Widget is DebugHideableSection section) section.Toggle();
        else if (Widget is DebugCheckboxButton box) box.SetValue(box is DebugRadioButton || !box.Toggled);
        _page.RefreshWidgets();
    }
}
