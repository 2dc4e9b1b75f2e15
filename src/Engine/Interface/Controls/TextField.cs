/*
 * Keeps the typed string and a caret index, and passes each change through Show, which stores both
 * and redraws the label. The interface system holds at most one focused field; Focus takes that
 * place over and Blur gives it up. Input arrives at Handle: text goes to Type, which filters and
 * trims it, and keys go to HandleKey. Both make their changes through Edit, which raises Changed
 * only if the string differs. DrawInFront paints the caret or the selection over the label.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Input;

namespace Brimvale.Engine.Interface;

/// <summary>A line that the player types into, or several. Its children are its look; <see cref="Label"/> shows what was typed.</summary>
[Element]
public class TextField : Control, ITapListener
{
    const float BlinkSeconds = 1.06f;

    string _value = "";
    /// <summary>
    /// An index into the value in UTF-16 units, from 0 to its length; the caret stands before the
    /// character at that index.
    /// </summary>
    int _caret;
    bool _isAllSelected;
    /// <summary>
    /// Set by Show, so the blink starts again with its visible half, 0.53 of 1.06 seconds, whenever
    /// the caret moves.
    /// </summary>
    double _lastTyped;

    /// <summary>Raised by typing, not by setting <see cref="Value"/>.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised by the Enter key.</summary>
    public event Action<string>? Submitted;

    /// <summary>Raised when the keyboard leaves the field, for whatever reason.</summary>
    public event Action<string>? Ended;

    /// <summary>Stands in a box that clips it; a long line moves sideways to keep the caret in view.</summary>
    public Text Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Text? Placeholder { get; set; }

    /// <summary>The most characters that can be typed; 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Shows dots in place of the characters and copies nothing.</summary>
    public bool IsSecret { get; set; }

    public bool DigitsOnly { get; set; }

    /// <summary>The Enter key begins a new line. Lines never break by themselves, and the label must stand at the top.</summary>
    public bool Multiline { get; set; }

    /// <summary>Where the Tab key leads.</summary>
    public TextField? NextField { get; set; }


    float LineHeight => Label.FontSize * Label.Style.LineHeight;

    public bool IsFocused => World.Interface.Focused == this;

    public string Value
    {
        get => _value;
        // The string is taken as given: MaxLength and DigitsOnly apply only to what goes through
        // Type.
        set => Show(value, value.Length);
    }

    public void Focus()
    {
        if (IsFocused || !AcceptsInput) return;
        // The old field must leave first, because its Blur clears both Focused and WantsText,
        // which are set here afterwards.
        World.Interface.Focused?.Blur();
        World.Interface.Focused = this;
        World.Input.WantsText = true;
        Show(_value, _value.Length);
    }

    public void Blur()
    {
        if (!IsFocused) return;
        // Cleared before Show, which then moves the label back to its start, and before Ended,
        // whose listeners already find the field unfocused.
        World.Interface.Focused = null;
        World.Input.WantsText = false;
        Show(_value, 0);
        Ended?.Invoke(_value);
    }

    void ITapListener.OnTapped(PointerState pointer)
    {
        // Measured before Focus, which may shift the label to show the end of the text; the player
        // aimed at where the letters stood before.
        var (x, y) = (Label.FromScreen(pointer.Position).X, Label.FromScreen(pointer.Position).Y);
        Focus();
        if (!IsFocused) return;
        // In a single line the caret passes each character whose middle lies left of the tap:
        // between edges 10 and 20, a tap at 16 lands after it and one at 14 before it.
        var caret = 0;
        if (Multiline)
        {
            var line = (int)((y - Label.Bounds.Top) / LineHeight);
            caret = StartOfLine(line);
            while (caret < _value.Length && _value[caret] != '\n' && x > PointAt(caret, Label).X) caret = Next(caret);
            Show(_value, caret);
            return;
        }

        while (caret < _value.Length && x > (Label.EdgeOf(caret) + Label.EdgeOf(Next(caret))) / 2) caret = Next(caret);
        Show(_value, caret);
    }

    internal void Handle(in InputEvent input)
    {
        if (input.Kind == InputKind.Text) Type(input.Text ?? "");
        else if (input.Kind == InputKind.Key) HandleKey(input.Key);
    }

    /// <summary>
    /// Brings the look up to date with a value set while the field was inactive, when Show only
    /// stores it.
    /// </summary>
    protected override void OnEnabled() => Show(_value, 0);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Blur();
    }

    protected internal override void DrawInFront(Painter painter)
    {
        if (!IsFocused) return;
        var height = Label.FontSize * 1.15f;
        var caret = PointAt(_caret) - new Vector2(2, height / 2);
        if (_isAllSelected)
        {
            var line = Rect.FromCorners(caret with { X = PointAt(0).X }, caret + new Vector2(4, height));
            painter.Fill(line.Intersect(Inner), Label.Color.WithAlpha(0.3f));
        }
        else if ((Clock.RealTime - _lastTyped) % BlinkSeconds < BlinkSeconds / 2)
            painter.Fill(new Rect(caret, new Vector2(4, height)), Label.Color);
    }

    Vector2 PointAt(int index) => Transform.ToLocal(Label.Transform.ToWorld(PointAt(index, Label)));

    /// <summary>Where the caret stands, measured from the label's pivot.</summary>
    Vector2 PointAt(int index, Text label)
    {
        if (!Multiline) return new Vector2(label.EdgeOf(index), label.Bounds.Center.Y);
        // The character before a line's start is a newline that belongs to the line above, so its
        // end can't place the caret here.
        var isFirstOfLine = index == 0 || _value[index - 1] == '\n';
        var y = label.Bounds.Top + (LineOf(index) + 0.5f) * LineHeight;
        return new Vector2(isFirstOfLine ? label.Bounds.Left + 2 : label.EndOf(index - 1), y);
    }

    int LineOf(int index) => _value.AsSpan(0, index).Count('\n');

    int StartOfLine(int line)
    {
        // Stops at the last line if there are fewer; a line of 0 or below gives index 0.
        var start = 0;
        for (; line > 0 && _value.IndexOf('\n', start) is >= 0 and var end; line--) start = end + 1;
        return start;
    }

    /// <summary>As far into the line above or below, or to its end.</summary>
    int Climb(int lines)
    {
        var line = Math.Clamp(LineOf(_caret) + lines, 0, LineOf(_value.Length));
        var (start, column) = (StartOfLine(line), _caret - StartOfLine(LineOf(_caret)));
        var end = _value.IndexOf('\n', start);
        return Math.Min(start + column, end < 0 ? _value.Length : end);
    }

    void HandleKey(Key key)
    {
        switch (key)
        {
            case Key.Backspace or Key.Delete when _isAllSelected:
                Edit("", 0);
                break;
            case Key.Backspace:
                // At index 0 Previous gives 0 too, so the string stays equal and Changed isn't
                // raised.
                Edit(_value[..Previous(_caret)] + _value[_caret..], Previous(_caret));
                break;
            case Key.Delete:
                Edit(_value[.._caret] + _value[Next(_caret)..], _caret);
                break;
            case Key.Left or Key.Right or Key.Home or Key.End:
                Show(_value, key switch { Key.Left => Previous(_caret), Key.Right => Next(_caret), Key.Home => 0, _ => _value.Length });
                break;
            case Key.Up or Key.Down when Multiline:
                Show(_value, Climb(key == Key.Up ? -1 : 1));
                break;
            case Key.SelectAll:
                Show(_value, _value.Length);
                // Must follow Show, which clears the flag.
                _isAllSelected = _value.Length > 0;
                break;
            case Key.Copy or Key.Cut when !IsSecret:
                World.Device.Clipboard = _value;
                if (key == Key.Cut) Edit("", 0);
                break;
            case Key.Paste:
                Type(World.Device.Clipboard);
                break;
            case Key.Tab:
                NextField?.Focus();
                break;
            case Key.Enter when Multiline:
                Type("\n");
                break;
            case Key.Enter:
                // Ended comes before Submitted, so a listener to Submitted may focus the field
                // again and keep it focused.
                Blur();
                Submitted?.Invoke(_value);
                break;
        }
    }

    void Type(string typed)
    {
        // With everything selected, the typed text replaces the value, and the limit below counts
        // from empty.
        var (value, caret) = _isAllSelected ? ("", 0) : (_value, _caret);
        typed = string.Concat(typed.Where(letter => DigitsOnly ? char.IsAsciiDigit(letter)
            : !char.IsControl(letter) || (Multiline && letter == '\n')));
        var length = MaxLength > 0 ? Math.Clamp(MaxLength - value.Length, 0, typed.Length) : typed.Length;
        // Doesn't let the limit cut a surrogate pair in half: with room for one unit, an emoji of
        // two isn't inserted at all.
        if (length > 0 && char.IsHighSurrogate(typed[length - 1])) length--;
        if (length > 0) Edit(value.Insert(caret, typed[..length]), caret + length);
    }

    void Edit(string value, int caret)
    {
        // Compared first, since Show overwrites the old value.
        var isNew = value != _value;
        Show(value, caret);
        if (isNew) Changed?.Invoke(value);
    }

    void Show(string value, int caret)
    {
        (_value, _caret, _isAllSelected) = (value, caret, false);
        if (!IsActiveAndEnabled) return;
        _lastTyped = Clock.RealTime;
        Placeholder?.Object.SetActive(value.Length == 0);
        Label.Rich = false;
        Label.Fit = TextFit.None;
        // One dot for each UTF-16 unit, so that caret indices fit the label as well as the value.
        Label.Value = IsSecret ? new string('•', value.Length) : value;
        // While focused, the label shifts left only as far as the caret needs: with the right edge
        // at 100 and the caret at 150 it moves by -56, with the caret at 80 it stays at 0.
        if (!IsFocused) Label.Transform.LocalPosition = Vector2.Zero;
        else if (Multiline) Label.Transform.LocalPosition = Vector2.Min(Vector2.Zero,
            new Vector2(Label.Rect.Right - 6, Label.Rect.Bottom - LineHeight / 2) - PointAt(caret, Label));
        else Label.Transform.LocalPosition = new Vector2(Math.Min(0, Label.Rect.Right - 6 - Label.EdgeOf(caret)), 0);
    }

    int Previous(int index) => index > 1 && char.IsLowSurrogate(_value[index - 1]) ? index - 2 : Math.Max(0, index - 1);

    int Next(int index) => Math.Min(_value.Length, index < _value.Length && char.IsHighSurrogate(_value[index]) ? index + 2 : index + 1);
}
