using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Animation;

/// <summary>Places the parts of a drawing as a clip holds them. Only characters that are drawn have one.</summary>
sealed class Puppet
{
    public const string RootPart = "root";

    readonly CharacterLooks _looks;
    readonly PuppetPart[] _parentsFirst;
    readonly PuppetPart? _torso;

    public Puppet(Sprite drawing, CharacterLooks looks, CharacterLibrary library)
    {
        _looks = looks;
        Parts = [.. drawing.Parts.Select(part => new PuppetPart(part, library.LoosenessOf(part.PartName!)))];
        foreach (var part in Parts) part.Parent = Find(part.Sprite.ParentName);
        _parentsFirst = [.. Parts.OrderBy(DepthOf)];
        _torso = Find("torso");
    }

    /// <summary>In paint order.</summary>
    public PuppetPart[] Parts { get; }

    public PuppetPart? Find(string? name) => Array.Find(Parts, part => part.Name == name);

    /// <summary>Sets every part's matrix. <paramref name="travel"/> is how far the whole character has moved since the last call.</summary>
    public void Pose(ClipPlayback playback, float clock, float seconds, Vector2 travel)
    {
        var root = Local(playback.Sample(RootPart), _looks.Root, 0, slants: false);
        foreach (var part in _parentsFirst)
        {
            var pose = playback.Sample(part.Name);
            var parent = part.Parent?.Matrix ?? root;
            if (part.Kind == PartKind.Leg && _torso != null)
            {
                part.Matrix = Leg(part, pose, Local(playback.Sample(_torso.Name), _torso.Pivot, 0, _looks.Planted)) * root;
                continue;
            }

            var extraTurn = part.Kind switch
            {
                PartKind.Loose => part.Swing(parent, clock, seconds, travel),
                PartKind.Turning => clock * 40,
                _ => pose.Aim * -(_looks.PointsOf(part.Name) * _looks.Faces + PuppetPart.TurnOf(parent)),
            };
            part.Matrix = Local(pose, part.Pivot, extraTurn, _looks.Planted && part.Name is ("torso" or "body")) * parent;
        }
    }

    Matrix3x2 Local(in PartPose pose, Vector2 pivot, float extraTurn, bool slants)
    {
        var turn = float.DegreesToRadians(pose.Rotation * _looks.Faces + extraTurn);
        return Matrix3x2.CreateScale(pose.Scale, pivot)
            * (slants ? Matrix3x2.CreateSkew(-turn, 0, pivot) : Matrix3x2.CreateRotation(turn, pivot))
            * Matrix3x2.CreateTranslation(OffsetOf(pose));
    }

    // A leg hangs at the body and stands on the ground: its top goes with the torso, its sole is where the clip puts it.
    Matrix3x2 Leg(PuppetPart leg, in PartPose pose, in Matrix3x2 torso)
    {
        var hip = Vector2.Transform(leg.Pivot, torso);
        var sole = new Vector2(leg.Pivot.X, _looks.Root.Y) + OffsetOf(pose);
        var down = (sole - hip) / Math.Max(1, _looks.Root.Y - leg.Pivot.Y);
        var turn = float.DegreesToRadians(pose.Rotation * _looks.Faces);
        var matrix = new Matrix3x2(MathF.Cos(turn), MathF.Sin(turn), down.X, down.Y, 0, 0);
        matrix.Translation = hip - Vector2.Transform(leg.Pivot, matrix);
        return matrix;
    }

    Vector2 OffsetOf(in PartPose pose) => pose.Offset * new Vector2(_looks.Faces, 1) * _looks.Size;

    int DepthOf(PuppetPart part)
    {
        var depth = 0;
        for (var above = part.Parent; above != null && depth < Parts.Length; above = above.Parent) depth++;
        return depth;
    }
}
