/*
 * Enumerates, in child order, the boxes of active children that aren't loose, acting as both
 * sequence and enumerator so that foreach works on it directly.
 */
namespace Brimvale.Engine.Interface;

/// <summary>Walks the children that take part in their parent's layout, without allocating.</summary>
public struct FlowingBoxes(IReadOnlyList<SceneObject> children)
{
    int _next;

    public Box Current { get; private set; } = null!;

    /// <summary>
    /// Returns a copy, so a walk, including the one in Count, leaves this value's position
    /// unchanged.
    /// </summary>
    public readonly FlowingBoxes GetEnumerator() => this;

    public readonly int Count()
    {
        var count = 0;
        foreach (var _ in this) count++;
        return count;
    }

    public bool MoveNext()
    {
        while (_next < children.Count)
        {
            var child = children[_next++];
            if (!child.ActiveSelf || child.GetComponent<Box>() is not { Loose: false } box) continue;
            Current = box;
            return true;
        }

        return false;
    }
}
