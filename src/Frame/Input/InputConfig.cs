using Brimvale.Engine.Definitions;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Input;

public sealed class InputConfig : Definition
{
    /// <summary>The longest press that is a tap, in game seconds.</summary>
    public float MaxTapDuration { get; init; }

    /// <summary>The longest way that is a tap, in inches.</summary>
    public float MaxTapDistance { get; init; }

    /// <summary>A press on a canvas of these layers starts no gesture.</summary>
    public SortingLayer[] BlockingLayers { get; init; } = [];
}
