namespace Brimvale.Features.Battle.Units;

/// <summary>The kinds of status effect that code outside their own kit asks for.</summary>
public static class StatusEffectKinds
{
    public const string Stun = "stun";
    public const string Freeze = "freeze";
}
