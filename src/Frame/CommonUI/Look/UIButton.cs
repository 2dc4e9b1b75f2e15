using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The game's button: a drawing with icon and one or two lines, a sound, and a face that gives way under the finger.</summary>
[Element("Button")]
public class UIButton : Button, IElementBuilder
{
    const float NormalHeight = 124;
    const float TwoLineHeight = 164;
    const float SquareSide = 112;
    const float PulseSeconds = 2;

    readonly PressFeel _feel = new();
    Box? _face;
    Image _back;
    Row _content;
    Image _icon;
    Text _label;
    Text _detail;

    /// <summary>Raised in place of the click while the button is <see cref="Locked"/>.</summary>
    public event Action? LockedClick;

    public ButtonStyle Style { get; set => Change(ref field, value); }

    /// <summary>The key of what the button says.</summary>
    public string? Text
    {
        get => Label.Key;
        set => Label.Key = value;
    }

    /// <summary>What the button says, as it stands: a price, say.</summary>
    public string Value
    {
        get => Label.Value;
        set => Label.Value = value;
    }

    /// <summary>A second, smaller line, such as "&lt;icon=icon-coin&gt; 120"; nothing for a button of one line.</summary>
    public string Detail
    {
        get => DetailLabel.Value;
        set => DetailLabel.Value = value;
    }

    /// <summary>The drawing in front of the text; alone, it makes a square button.</summary>
    public string? Icon { get; set => Change(ref field, value); }

    /// <summary>Chosen by the button's height unless set.</summary>
    public TextStyle? TextStyle { get; set => Change(ref field, value); }

    /// <summary>Played on a click in place of the usual sound.</summary>
    public string? Sound { get; set; }

    /// <summary>Grey like a button that is switched off, but still clicked: for a price out of reach, or to say why not.</summary>
    public bool Dimmed { get; set => Change(ref field, value); }

    /// <summary>Grey with a lock, which shakes when the button is tapped.</summary>
    public bool Locked { get; set => Change(ref field, value); }

    /// <summary>Whether it swells now and then to be noticed; gold buttons do unless told not to.</summary>
    public bool? Pulses { get; set; }

    /// <summary>Whether it gives way under the finger; a plain button as large as the screen never does.</summary>
    public bool Springs { get; set; } = true;

    public Text Label => Built()._label;
    public Text DetailLabel => Built()._detail;

    bool IsGrey => Dimmed || Locked || !Interactable;
    string? ShownIcon => Locked && Style != ButtonStyle.Plain ? "lock" : Icon;
    bool HasLabel => _label.Key != null || _label.Value != "";
    bool HasDetail => _detail.Key != null || _detail.Value != "";

    public SceneObject Build() => Built()._face!.Object;

    protected override void OnCreated() => Built();

    protected override void OnClick()
    {
        if (!Locked)
        {
            base.OnClick();
            return;
        }

        _icon.Transform.KillTweens(complete: true);
        _icon.Transform.PunchRotation(30, 0.5f).InRealTime();
        GetComponent<UIButtonSounds>()?.PlayRefusal();
        LockedClick?.Invoke();
    }

    protected override void OnStateChanged()
    {
        if (_face is null) return;
        if (Springs && (Style != ButtonStyle.Plain || Bounds.Height < Placement.Picture.Height / 2)) _feel.Follow(this);
        _back.Sprite = Drawing();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _feel.Reset();
    }

    protected override void OnUpdate()
    {
        var scale = _feel.Advance(Clock.RealDeltaTime);
        if ((Pulses ?? Style == ButtonStyle.Primary) && !IsGrey && !IsPressed)
        {
            var beat = Maths.Clamp01((float)(Clock.RealTime % PulseSeconds) / 0.6f);
            scale *= 1 + 0.03f * MathF.Sin(beat * MathF.PI);
        }

        _face!.Transform.LocalScale = new Vector2(scale);
    }

    protected override Vector2 MeasureContent(Vector2 known, Vector2 room)
    {
        if (Built().Style == ButtonStyle.Plain && !HasLabel && ShownIcon is null) return MeasurePlain(room);
        if (!HasLabel) return new Vector2(known.Y > 0 ? known.Y : known.X > 0 && known.X < NormalHeight ? known.X : SquareSide);

        var height = known.Y > 0 ? known.Y : HasDetail ? TwoLineHeight : NormalHeight;
        Dress(height);
        var width = Math.Max(height * 1.8f, _content.Measure(Vector2.Zero).X + 32);
        return new Vector2(room.X > 0 ? Math.Min(width, room.X) : width, height);
    }

    protected override void OnArranged() => Built().Dress(Bounds.Height);

    Vector2 MeasurePlain(Vector2 room)
    {
        _face!.Hug = Hug;
        _face.Stretch = Axes.Both & ~Hug;
        return _face.Measure(room);
    }

    /// <summary>Fits lettering, icon and margins to the height that layout gives the button.</summary>
    void Dress(float height)
    {
        var style = TextStyle ?? (HasDetail ? TextStyles.Button : height switch
        {
            >= 160 => TextStyles.Main,
            >= 144 => TextStyles.Title,
            >= 120 => TextStyles.Button,
            >= 104 => TextStyles.Number,
            _ => TextStyles.Label,
        });
        var lift = Style == ButtonStyle.Plain ? 0 : height * 0.08f;
        _back.Sprite = Drawing();
        _label.Style = style;
        _label.MaxSize = new Vector2(0, HasDetail ? height * 0.42f : height * 0.68f);
        _label.Object.Parent!.SetActive(HasLabel);
        _detail.Object.SetActive(HasDetail);
        _icon.Sprite = ShownIcon;
        _icon.Size = new Vector2(HasLabel ? Math.Max(style.Size * 1.45f, height * 0.5f) : height * (Style == ButtonStyle.Plain ? 1 : 0.6f));
        _icon.Object.SetActive(!string.IsNullOrEmpty(ShownIcon));
        _content.Padding = HasLabel ? new Edges(_icon.Object.ActiveSelf ? 30 : 28, 0, 28, lift) : new Edges(0, 0, 0, lift);
        _content.Object.SetActive(HasLabel || _icon.Object.ActiveSelf);
    }

    string? Drawing() => Style switch
    {
        ButtonStyle.Plain => null,
        _ when IsGrey => "ui-button-secondary:common",
        ButtonStyle.Primary => "ui-button-primary",
        ButtonStyle.Positive => "ui-button-positive",
        ButtonStyle.Danger => "ui-button-danger",
        _ => "ui-button-secondary",
    };

    UIButton Built()
    {
        if (_face != null) return this;
        TouchSize = Vector2.Max(TouchSize, new Vector2(96));
        _face = Add<Box>("Button.Face");
        _face.Stretch = Axes.Both;
        _back = _face.Add<Image>("Button.Back");
        _content = _face.Add<Row>("Button.Content");
        (_back.Stretch, _back.Loose) = (Axes.Both, true);
        (_content.Stretch, _content.Loose, _content.Gap) = (Axes.Both, true, 8);
        _icon = _content.Add<Image>("Button.Icon");
        var lines = _content.Add<Column>("Button.Lines");
        (lines.Grow, lines.Gap) = (1, 6);
        _label = lines.Add<Text>("Button.Label");
        _label.Capitals = true;
        _detail = lines.Add<Text>("Button.Detail");
        (_detail.Style, _detail.Fit) = (TextStyles.Label, TextFit.Line);
        Object.GetOrAddComponent<UIButtonSounds>();
        return this;
    }
}
