namespace Brimvale.Common.Loading.Preload;

/// <summary>Names the fixed list of templates that a kind of scene needs at once.</summary>
public enum PreloadContextId
{
    None = 0,
    MainMenu_Default = 10,
    Battle_Default = 20,
    Battle_Tutorial = 21,
    BattleRush_Default = 30,
    InfiniteWaves_Default = 40,
    GuildBossRaid_Default = 50,
    DemoBattle_Default = 60,
    AutoBattle_Default = 70,
}
