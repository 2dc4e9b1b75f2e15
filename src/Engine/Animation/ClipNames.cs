namespace Brimvale.Engine.Animation;

/// <summary>The clips that every family has.</summary>
public static class ClipNames
{
    public const string Idle = "idle";
    public const string Run = "run";
    public const string Attack = "attack";
    public const string Attack2 = "attack-2";
    public const string Skill = "skill";
    public const string Block = "block";
    public const string Hit = "hit";
    public const string Stun = "stun";
    public const string Death = "death";
    public const string Victory = "victory";
    public const string Appear = "appear";
}

/// <summary>The events that clips raise.</summary>
public static class ClipEvents
{
    /// <summary>The hit lands or the shot leaves: the rules wait for this one.</summary>
    public const string Action = "Action";
    public const string Swing = "Swing";
    public const string Draw = "Draw";
    public const string Glow = "Glow";
    public const string Step = "Step";
    public const string Land = "Land";
    public const string Puff = "Puff";
    public const string Roar = "Roar";
}
