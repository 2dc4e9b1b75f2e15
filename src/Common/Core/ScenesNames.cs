/*
 * Gives scenes the exact strings they are known by; some contain spaces, as "Demo Battle" does, so
 * an identifier can't replace its value. As constants they are compiled into their users, which
 * need rebuilding after a change.
 */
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
