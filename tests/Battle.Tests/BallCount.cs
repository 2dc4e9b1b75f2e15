using System.Reflection;

namespace Brimvale.Battle.Tests;

/// <summary>A battle of which only the ball count works.</summary>
class BallCount : DispatchProxy
{
    object? _balls = 0;

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => arguments is [int balls] ? _balls = balls : _balls;
}
