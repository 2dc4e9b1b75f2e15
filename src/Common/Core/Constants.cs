namespace Brimvale.Core.Constants;

public static class ScenesNames
{
    public const string PRELOADER = "Preloader";
    public const string BOOTSTRAP = "Bootstrap";
    public const string MAIN_MENU = "MainMenu";
    public const string BATTLE = "Battle";
    public const string DEMO_BATTLE = "Demo Battle";
    public const string AUTO_BATTLE = "Auto Battle";
    public const string GUILD_BOSS_RAID = "Guild Boss Raid Battle";
    public const string BATTLE_RUSH = "Battle Rush";
    public const string INFINITE_WAVES = "Infinite Waves";
    public const string PANTHEON = "Pantheon";
}

public static class Tasks
{
    /// <summary>How often loading waits look again.</summary>
    public const int LOADING_TASKS_DELAY_MS = 10;
}

public static class Texts
{
    /// <summary>With its suffix it gives all digits one width, so that a changing number stands still.</summary>
    public const string MONOSPACE_PREFIX = "<mspace=0.58em>";
    public const string MONOSPACE_SUFFIX = "</mspace>";
}

/// <summary>Seconds in which a unit's picture fades in the interface.</summary>
public static class UIUnits
{
    public const float HIDE_DURATION = 0.1f;
    public const float SHOW_DURATION = 0.2f;
}
