namespace Brimvale.Common.Guild;

/// <summary>The guilds keep the local player's as JSON in the stored settings, under <see cref="GUILD_BACKUP_PREF"/>.</summary>
public sealed record UserGuildInfo(string? ID = "", string? Name = "", string? MainIconID = "", string? BackgroundIconID = "")
    : IUserGuildInfo
{
    public const string GUILD_BACKUP_PREF = "TOLVAT_GUILD_BACKUP";

    public string GetID() => ID ?? "";
    public string GetName() => Name ?? "";
    public string GetMainIconID() => MainIconID ?? "";
    public string GetBackgroundIconID() => BackgroundIconID ?? "";
}

public interface IUserGuildInfoProvider
{
    IUserGuildInfo GetUserGuildInfo();
}
