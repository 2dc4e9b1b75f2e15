using System.Numerics;

namespace Brimvale.Engine;

/// <summary>Tweens of a transform. They are bound to it: they die with its object, and <see cref="KillTweens"/> stops them.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform self, Vector2 position, float seconds) =>
        self.Tweens().To(() => self.Position, value => self.Position = value, position, seconds).BoundTo(self);

    public static Tween MoveLocalTo(this Transform self, Vector2 position, float seconds) =>
        self.Tweens().To(() => self.LocalPosition, value => self.LocalPosition = value, position, seconds).BoundTo(self);

    public static Tween ScaleTo(this Transform self, Vector2 scale, float seconds) =>
        self.Tweens().To(() => self.LocalScale, value => self.LocalScale = value, scale, seconds).BoundTo(self);

    public static Tween ScaleTo(this Transform self, float scale, float seconds) => self.ScaleTo(new Vector2(scale), seconds);

    public static Tween RotateLocalTo(this Transform self, float degrees, float seconds) =>
        self.Tweens().To(() => self.LocalRotation, value => self.LocalRotation = value, degrees, seconds).BoundTo(self);

    /// <summary>Hops to a place in arcs. The height goes along +y: negative for a hop in the interface.</summary>
    public static Tween JumpTo(this Transform self, Vector2 position, float height, float seconds, int jumps = 1)
    {
        var from = position;
        return self.Tweens().Over(seconds, Show, () => from = self.Position).Eased(Ease.Linear).BoundTo(self);

        void Show(float share)
        {
            var arc = share * jumps % 1;
            self.Position = Vector2.Lerp(from, position, share) + new Vector2(0, 4 * height * arc * (1 - arc));
        }
    }

    /// <summary>Swells by so much and swings back to the scale it had.</summary>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 to 1.</param>
    public static Tween PunchScale(this Transform self, Vector2 punch, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var rest = Vector2.One;
        return self.Punch(seconds, vibrato, elasticity, swing => self.LocalScale = rest + punch * swing, () => rest = self.LocalScale);
    }

    public static Tween PunchPosition(this Transform self, Vector2 punch, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var rest = Vector2.Zero;
        return self.Punch(
            seconds, vibrato, elasticity, swing => self.LocalPosition = rest + punch * swing, () => rest = self.LocalPosition);
    }

    public static Tween PunchRotation(this Transform self, float degrees, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var rest = 0f;
        return self.Punch(
            seconds, vibrato, elasticity, swing => self.LocalRotation = rest + degrees * swing, () => rest = self.LocalRotation);
    }

    public static void KillTweens(this Transform self, bool complete = false) => self.Tweens().Kill(self, complete);

    static Tweens Tweens(this Transform self) => self.Object.World.Tweens;

    static Tween Punch(this Transform self, float seconds, int vibrato, float elasticity, Action<float> apply, Action begin)
    {
        var swings = Math.Max(2, (int)(vibrato * seconds));
        return self.Tweens().Over(seconds, Show, begin).Eased(Ease.Linear).BoundTo(self);

        // Each swing reaches less far than the one before it, and the last one ends at rest.
        float Peak(int swing) => swing < 0 || swing >= swings - 1 ? 0 : (1 - (float)swing / swings) * (swing % 2 == 0 ? 1 : -elasticity);

        void Show(float share)
        {
            var swing = (int)(share * swings);
            apply(Ease.EaseOutQuad.Evaluate(Peak(swing - 1), Peak(swing), share * swings - swing));
        }
    }
}
