namespace Brimvale.Common.Utilities;

/// <summary>A running mean that ignores what would overflow it.</summary>
public sealed class Mean
{
    float _sum;
    long _count;

    public void Reset(float sum = 0, long count = 0) => (_sum, _count) = (sum, count);

    public void Add(float value)
    {
        if (_count == long.MaxValue || float.MaxValue - _sum < value) return;
        _sum += value;
        _count++;
    }

    /// <summary>0 while nothing was added.</summary>
    public float Compute() => _count == 0 ? 0 : _sum / _count;
}
