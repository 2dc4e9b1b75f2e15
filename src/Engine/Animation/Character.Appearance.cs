using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;

namespace Brimvale.Engine.Animation;

public sealed partial class Character
{
    const float BlinkSeconds = 0.1f;

    // A longer move between two frames is a jump to another place, which no cape should feel.
    const float LongestDash = 120;

    CharacterPicture? _picture;
    (float Age, Vector2 Position)? _lastDrawn;
    Color _flash;
    float _flashLeft;

    /// <summary>Multiplies its colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Fades it as a whole: no part shows through another.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Plain, or grey, or the dark shape of something locked.</summary>
    public Look Look { get; set; }

    public EyeState Eyes { get; set; }
    public bool ShowsShadow { get; set; } = true;

    /// <summary>Parts of the drawing that are left out; those that hang on them stay.</summary>
    public List<string> HiddenParts { get; set; } = [];

    /// <summary>Hides a part or brings it back: a weapon while it is thrown, for example.</summary>
    public void ShowPart(string part, bool isShown)
    {
        HiddenParts.Remove(part);
        if (!isShown) HiddenParts.Add(part);
    }

    /// <summary>Lays a colour over its pixels for a moment: white unless told otherwise; the colour's alpha is the strength.</summary>
    public void Flash(Color? color = null, float seconds = 0.06f) => (_flash, _flashLeft) = (color ?? Color.White.WithAlpha(0.9f), seconds);

    protected override void Draw(Painter painter)
    {
        if (Looks is not { } looks || Alpha * Tint.A <= 0) return;
        _picture ??= new CharacterPicture(World.Art, Drawing, looks, World.Characters);

        var mirror = new Vector2(Facing * looks.Faces, 1);
        var last = _lastDrawn ?? (_age, Transform.Position);
        var travel = -Transform.ToLocal(last.Position) / PixelSize * mirror;
        _lastDrawn = (_age, Transform.Position);
        _picture.Puppet.Pose(_playback, _age, _age - last.Age, travel.Length() < LongestDash ? travel : Vector2.Zero);

        var state = painter.Save();
        painter.Matrix = Matrix3x2.CreateTranslation(-looks.Root) * Matrix3x2.CreateScale(mirror) * painter.Matrix;
        var lift = looks.Lift * (1 + 0.25f * MathF.Sin(3 * _age + Object.Id));
        if (ShowsShadow) _picture.DrawShadow(painter, _playback.Sample(Puppet.RootPart), lift, Alpha * Tint.A);
        painter.Matrix = Matrix3x2.CreateTranslation(0, -lift) * painter.Matrix;
        _picture.DrawBody(painter, Tint.WithAlpha(Alpha * Tint.A), Look, _flashLeft > 0 ? _flash : Color.Clear, CurrentEyes(),
            HiddenParts);
        painter.Restore(state);
    }

    EyeState CurrentEyes()
    {
        if (Eyes != EyeState.Automatic) return Eyes;
        if (_clipName == ClipNames.Stun) return EyeState.Dizzy;
        if (_clipName == ClipNames.Death) return EyeState.Closed;

        var betweenBlinks = new Dice((uint)Object.Id).Between(2.8f, 4.6f);
        var blinks = !IsFrozen && _playback.Clip is { Loop: true } && _age % betweenBlinks > betweenBlinks - BlinkSeconds;
        return blinks ? EyeState.Closed : EyeState.Open;
    }
}
