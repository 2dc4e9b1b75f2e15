/*
 * Paints one character from the back forwards: DrawShadow first, then DrawBody, which goes through
 * the puppet's parts in order and lays lids on the one that carries the eyes. Character poses the
 * puppet and sets the painter's matrix before these calls, since both are used as they stand. The
 * sprites are fetched once, so another drawing needs a new picture.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Animation;

/// <summary>Paints a posed character: shadow, parts, lids and flash, in the units of its drawing.</summary>
sealed class CharacterPicture
{
    const float ShadowAlpha = 0.27f;

    /// <summary>
    /// The eye size at which the lid sprites keep their own scale: an eye of half size 34 by 23
    /// doubles their width only.
    /// </summary>
    static readonly Vector2 DrawnEyeHalfSize = new(17, 23);

    readonly CharacterLooks _looks;
    readonly Sprite _drawing;
    readonly Sprite _shadow;
    readonly Sprite _lid;
    readonly Sprite _closed;
    readonly Sprite _dizzy;

    public CharacterPicture(ArtLibrary art, string drawing, CharacterLooks looks, CharacterLibrary library)
    {
        _looks = looks;
        _drawing = art.Get(drawing);
        _shadow = art.Get("unit-shadow");
        _lid = art.Get("eyes-closed/lid");
        (_closed, _dizzy) = (art.Get("eyes-closed/closed"), art.Get("eyes-closed/dizzy"));
        Puppet = new Puppet(_drawing, looks, library);
    }

    public Puppet Puppet { get; }

    public void DrawShadow(Painter painter, in PartPose root, float lift, float alpha)
    {
        if (_looks.Shadow <= 0 || root.Scale.Y < 0.02f) return;
        var moved = root.Offset * _looks.Size;
        // Y points down, so a leap has a negative offset: with no lift, 60 up and a drawing 100
        // high, 1 - 60 / 120 halves the shadow.
        var nearness = Math.Clamp(1 - (lift - moved.Y) / (1.2f * _drawing.Size.Y), 0.3f, 1.15f);
        var radius = _looks.Shadow * nearness * Math.Min(root.Scale.X, 1.3f);
        // Only the sideways offset counts, as the shadow stays on the ground during a leap.
        var middle = _looks.Root + new Vector2(moved.X * _looks.Faces, 0);
        // Keeps the sprite's proportions: 100 by 40 with radius 25 becomes 50 by 20.
        painter.Draw(_shadow, Rect.Around(middle, _shadow.Size * 2 * radius / _shadow.Size.X), Color.White.WithAlpha(ShadowAlpha * alpha));
    }

    public void DrawBody(Painter painter, Color tint, Look look, Color flash, EyeState eyes, List<string> hiddenParts)
    {
        // Parts overlap, so they are faded together: one by one, the arm would show through the body.
        var (outer, outerTint) = (painter.Matrix, painter.Tint);
        // Both alphas are taken out of the tints and applied once by EndLayer; left in, they would
        // fade the parts twice.
        var alpha = tint.A * outerTint.A;
        painter.Tint = outerTint.WithAlpha(1);
        tint = tint.WithAlpha(1);
        if (alpha < 1) painter.BeginLayer();

        foreach (var part in Puppet.Parts)
        {
            if (hiddenParts.Contains(part.Name)) continue;

            painter.Matrix = part.Matrix * outer;
            DrawPiece(painter, part.Sprite, tint, look, flash);
            if (eyes != EyeState.Open && look == Look.Plain && _looks.Eyes?.Part == part.Name)
            {
                DrawLids(painter, _looks.Eyes, eyes, tint, flash);
            }
        }

        painter.Matrix = outer;
        if (alpha < 1) painter.EndLayer(alpha);
        painter.Tint = outerTint;
    }

    void DrawLids(Painter painter, EyePlaces places, EyeState eyes, Color tint, Color flash)
    {
        // Kept because the loop overwrites the matrix; DrawBody sets it anew for the next part.
        var face = painter.Matrix;
        foreach (var (centre, halfSize) in places.Eyes)
        {
            // Read from the left: centre the lid on the origin, scale it, move it to the eye, then
            // follow the part.
            painter.Matrix = Matrix3x2.CreateTranslation(-_lid.Size / 2)
                * Matrix3x2.CreateScale(halfSize / DrawnEyeHalfSize)
                * Matrix3x2.CreateTranslation(centre) * face;
            DrawPiece(painter, _lid, places.Lid * tint, Look.Plain, flash);
            DrawPiece(painter, eyes == EyeState.Dizzy ? _dizzy : _closed, tint, Look.Plain, flash);
        }
    }

    static void DrawPiece(Painter painter, Sprite piece, Color tint, Look look, Color flash)
    {
        var canvas = new Rect(Vector2.Zero, piece.Size);
        painter.Draw(piece, canvas, tint, look);
        // A second pass over the same canvas, so the flash covers just this piece.
        if (flash.A > 0) painter.Draw(piece, canvas, flash, Look.White);
    }
}
