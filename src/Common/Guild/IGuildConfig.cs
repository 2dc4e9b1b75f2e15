namespace Brimvale.Common.Guild;

/// <summary>What founding costs, the emblems to choose from, and when guilds open.</summary>
public interface IGuildConfig
{
    /// <summary>In diamonds.</summary>
    int GetCreationCost();

    IReadOnlyList<IGuildAvatarIconDefinition> GetAllAvatarIcons();
    IReadOnlyList<IGuildAvatarBackgroundDefinition> GetAllAvatarBackgrounds();

    /// <summary>The first of its list stands in for a missing one.</summary>
    IGuildAvatarDefinition CreateAvatarDefinition(IGuildAvatarIconDefinition? icon, IGuildAvatarBackgroundDefinition? background);

    /// <summary>The emblem of a guild that names these ids. Those of a later version show the first of their list.</summary>
    IGuildAvatarDefinition FindAvatarDefinition(string iconID, string backgroundID) => CreateAvatarDefinition(
        GetAllAvatarIcons().FirstOrDefault(icon => icon.GetDefinitionId() == iconID),
        GetAllAvatarBackgrounds().FirstOrDefault(background => background.GetDefinitionId() == backgroundID));

    /// <summary>The server's word for a role, not the player's.</summary>
    string GetRoleString(GuildRoleEnum roleEnum);

    /// <summary>0 for somebody who was here just now, and more the longer they have been away.</summary>
    int GetActivityIndexForInactiveDays(int days);

    int GuildButtonEnabledChapter { get; }
    int FeatureEnabledPlayerLevel { get; }
}

/// <summary>A guild's emblem: an icon on a field.</summary>
public interface IGuildAvatarDefinition
{
    IGuildAvatarIconDefinition GetIcon();
    IGuildAvatarBackgroundDefinition GetBackground();
}

public interface IGuildAvatarIconDefinition
{
    string GetDefinitionId();
    string GetSprite();
}

public interface IGuildAvatarBackgroundDefinition
{
    string GetDefinitionId();
    string Sprite { get; }

    /// <summary>The guild's button at home.</summary>
    Template? ShortcutPrefab { get; }

    /// <summary>The colours of the hall's flags: <c>guild-hall-1:crimson</c>.</summary>
    string ColorRamp { get; }
}
