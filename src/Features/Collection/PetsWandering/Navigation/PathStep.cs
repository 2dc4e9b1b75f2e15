using System.Numerics;

namespace Brimvale.Features.PetsWandering;

public enum MoveType { Walk, Ladder, Fly }

/// <summary>A walk keeps its height, a climb first lines up with the ladder, a flight goes straight.</summary>
public readonly record struct PathStep(MoveType MoveType, Vector2 Target);
