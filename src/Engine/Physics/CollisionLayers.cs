/*
 * Gives each layer name a bit on first use and keeps a mask of ignored layers for each bit.
 * SetMeeting raises Version, by which a collider sees before a step that it must call Apply again.
 */
using nkast.Aether.Physics2D.Dynamics;

namespace Brimvale.Engine.Physics;

/// <summary>Which named layers meet. A collider is on its object's layer; all layers meet until told otherwise.</summary>
public sealed class CollisionLayers
{
    /// <summary>
    /// Bits 0 to 30 of an int; the sign bit stays clear.
    /// </summary>
    const int MaxLayers = 31;

    readonly Dictionary<string, int> _indices = [];
    readonly int[] _ignored = new int[MaxLayers];

    internal int Version { get; private set; }

    public bool Meet(string first, string second) => (_ignored[IndexOf(first)] & 1 << IndexOf(second)) == 0;

    public void SetMeeting(string first, string second, bool meet)
    {
        var (a, b) = (IndexOf(first), IndexOf(second));
        // Both rows change, so Meet answers alike in either order: parting layers 0 and 2 sets bit
        // 2 in row 0 and bit 0 in row 2.
        _ignored[a] = meet ? _ignored[a] & ~(1 << b) : _ignored[a] | 1 << b;
        _ignored[b] = meet ? _ignored[b] & ~(1 << a) : _ignored[b] | 1 << a;
        Version++;
    }

    internal void Apply(string layer, Fixture fixture)
    {
        var index = IndexOf(layer);
        fixture.CollisionCategories = (Category)(1 << index);
        fixture.CollidesWith = Category.All & ~(Category)_ignored[index];
    }

    int IndexOf(string layer)
    {
        if (_indices.TryGetValue(layer, out var index)) return index;
        if (_indices.Count == MaxLayers)
        {
            throw new InvalidOperationException($"No room for the layer '{layer}': physics knows {MaxLayers}.");
        }
        // Meet comes here too, so merely asking about a new name uses up a bit.
        return _indices[layer] = _indices.Count;
    }
}
