using System.Runtime.InteropServices;
using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Brimvale.Engine.Physics;

/// <summary>Collects touches while the solver is locked and hands them out afterwards.</summary>
sealed class TouchQueue
{
    readonly List<Touch> _touches = [];

    // A line of edges touches with each of its pieces, but begins and ends a touch only once.
    readonly Dictionary<(Collider, Collider), int> _piecesTouching = [];

    public bool Begin(Contact contact)
    {
        var (a, b) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        if (a is EdgeCollider && ++CollectionsMarshal.GetValueRefOrAddDefault(_piecesTouching, (a, b), out _) > 1) return true;
        if (IsOverlap(contact))
        {
            _touches.Add(new Touch(TouchKind.TriggerEntered, new Side(a), new Side(b), default));
            return true;
        }

        contact.GetWorldManifold(out var normal, out var points);
        var closing = contact.FixtureA.Body.GetLinearVelocityFromWorldPoint(points[0])
            - contact.FixtureB.Body.GetLinearVelocityFromWorldPoint(points[0]);
        var speed = Math.Max(0, closing.X * normal.X + closing.Y * normal.Y);
        var impact = new Impact(a, points[0].ToVector(), normal.ToVector(), speed);
        _touches.Add(new Touch(TouchKind.ContactBegan, new Side(a), new Side(b), impact));
        return true;
    }

    public void End(Contact contact)
    {
        var (a, b) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        if (a is EdgeCollider && _piecesTouching.Remove((a, b), out var pieces) && pieces > 1)
        {
            _piecesTouching[(a, b)] = pieces - 1;
            return;
        }
        _touches.Add(new Touch(IsOverlap(contact) ? TouchKind.TriggerExited : TouchKind.ContactEnded, new Side(a), new Side(b), default));
    }

    public void Deliver()
    {
        // Handlers that switch colliders off add to the list.
        for (var i = 0; i < _touches.Count; i++)
        {
            var (kind, a, b, impact) = _touches[i];
            Tell(kind, a, b, impact with { Other = b.Collider, Normal = -impact.Normal });
            Tell(kind, b, a, impact with { Other = a.Collider });
        }
        _touches.Clear();
    }

    static void Tell(TouchKind kind, Side listener, Side other, in Impact impact)
    {
        var ends = kind is TouchKind.TriggerExited or TouchKind.ContactEnded;
        if (listener.IsCurrent && (ends || other.IsCurrent)) listener.Collider.Raise(kind, impact);
        if (listener.IsCurrent && (ends || other.IsCurrent)) listener.Collider.Body?.Raise(kind, impact);
    }

    static bool IsOverlap(Contact contact) => contact.FixtureA.IsSensor || contact.FixtureB.IsSensor;

    /// <summary>A pooled ball that one handler collects and the next reuses must not get the touches of its earlier life.</summary>
    readonly struct Side(Collider collider)
    {
        readonly int _ticket = collider.Ticket;

        public Collider Collider => collider;
        public bool IsCurrent => collider.IsActiveAndEnabled && collider.Ticket == _ticket;
    }

    readonly record struct Touch(TouchKind Kind, Side A, Side B, Impact Impact);
}
