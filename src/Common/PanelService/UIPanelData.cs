using System.Runtime.CompilerServices;

namespace Brimvale.Core.PanelService;

/// <summary>What a panel is handed when it opens. It stands for one opening: another with the same values isn't equal.</summary>
public abstract record UIPanelData
{
    public virtual bool Equals(UIPanelData? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
