namespace Brimvale.Common.Audio;

/// <summary>The names of the sounds and pieces that many features share.</summary>
public sealed class AudioHolder
{
    /// <summary>The share of their volume at which button sounds play as one-shots.</summary>
    public float ButtonClickVolumeMultiplier { get; init; } = 0.5f;

    public string CollectBall { get; init; } = "";
    public string Punch { get; init; } = "";
    public string SkillSelected { get; init; } = "";
    public string Forge { get; init; } = "";
    public string ChestClaimed { get; init; } = "";
    public string RewardClaimed { get; init; } = "";
    public string ButtonClickDown { get; init; } = "";
    public string ButtonClickUp { get; init; } = "";
    public string ButtonClickDownContainer { get; init; } = "";
    public string ButtonClickUpContainer { get; init; } = "";
    public string WinSound { get; init; } = "";
    public string LoseSound { get; init; } = "";

    public string MainMenuMusic { get; init; } = "";
    public string FightMusic { get; init; } = "";
    public string BossMusic { get; init; } = "";
    public string SelectingSkillMusic { get; init; } = "";
}
