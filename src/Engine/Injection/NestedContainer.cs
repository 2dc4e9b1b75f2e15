namespace Brimvale.Engine.Injection;

/// <summary>
/// Gives its object and all below it a container of their own, filled by the installers among them; a battle's lane has one.
/// </summary>
public sealed class NestedContainer : Component
{
    public Container Container { get; internal set; }
}
