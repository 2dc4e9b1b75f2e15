/*
 * Fills the fields for a guild's details and reads them back through the getters; it saves nothing
 * itself. Call InitializeDefaultValues or InitializeFromExisting before reading, since they set
 * the limits, the choices and the emblem. The emblem is changed in a separate popup that works
 * with indexes into the config's icon and background lists.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Name, motto, emblem and rules of a guild, to be changed.</summary>
public sealed class GuildInfosSelector : Component
{
    const int LEVEL_GAP = 5, HighestLevel = 100;

    TextField _name, _description;
    StringSelector _guildType, _minLevel;
    UIGuildAvatar _guildAvatar;
    StringWithTranslation _openPolicyTranslation = "guild.entry.open";
    StringWithTranslation _onRequestPolicyTranslation = "guild.entry.request";
    StringWithTranslation _closedPolicyTranslation = "guild.entry.closed";

    IGuildService _guildService;
    ILocalizationService _localizationService;
    IGuildPanelHandler _guildPanelHandler;

    /// <summary>What the guild asks for now, until the chooser is moved: it may be above what the player can choose.</summary>
    int? _untouchedMinLevel;

    void Construct(IGuildService guildService, ILocalizationService localizationService, IGuildPanelHandler guildPanelHandler) =>
        (_guildService, _localizationService, _guildPanelHandler) = (guildService, localizationService, guildPanelHandler);

    public void InitializeFromExisting(int maxSelectionLevel, IGuildDetails existingGuildDetails)
    {
        // Must come first: it fills the choosers before an index is set in them, and it clears
        // _untouchedMinLevel, which is set below.
        InitializeDefaultValues(maxSelectionLevel);
        var (info, settings) = (existingGuildDetails.GetGuildInfo(), existingGuildDetails.GetJoiningSettings());
        _guildAvatar.Refresh(info, _guildService);
        // The policy's number serves as the index, here and in GetJoiningPolicy. The order of the
        // three translations in InitializeDefaultValues must therefore match the numbers of
        // GuildJoiningPolicy.
        _guildType.SetIndex((int)settings.GetJoiningPolicy());
        _untouchedMinLevel = settings.GetRequirements().GetMinLevel();
        // Rounds down to a step: a minimum of 12 gives index 2, which stands for 10. GetMinLevel
        // still returns 12 until the chooser is moved, so saving another change does not alter the
        // rule.
        _minLevel.SetIndex(_untouchedMinLevel.Value / LEVEL_GAP);
        _name.Value = info.GetName();
        _description.Value = FlattenLineBreaks(info.GetDescription());
    }

    public void InitializeDefaultValues(int maxSelectionLevel)
    {
        var constants = _guildService.GetConstants();
        _name.MaxLength = constants.GetMaxNameLength();
        _description.MaxLength = constants.GetMaxDescriptionLength();
        _guildAvatar.Refresh(_guildService.GetConfig().CreateAvatarDefinition(null, null));
        _guildType.Refresh(
        [
            .. new[] { _openPolicyTranslation, _onRequestPolicyTranslation, _closedPolicyTranslation }
                .Select(policy => _localizationService.GetTranslation(policy)),
        ]);

        // The extra one is for level 0. A maximum of 23 gives 23 / 5 + 1 = 5 choices, 0 to 20; a
        // negative one gives only 0, and anything above 100 gives 21 choices, 0 to 100.
        var choices = Math.Clamp(maxSelectionLevel, 0, HighestLevel) / LEVEL_GAP + 1;
        _minLevel.Refresh([.. Enumerable.Range(0, choices).Select(index => $"{index * LEVEL_GAP}")]);
        _untouchedMinLevel = null;
    }

    public string GetName() => ShownWords.Clean(_name.Value);
    /// <summary>
    /// Breaks in a row become a single space, because empty pieces are dropped: "a\r\n\nb" is
    /// returned as "a b".
    /// </summary>
    public string GetDescription() => FlattenLineBreaks(_description.Value).Trim();
    public IGuildAvatarDefinition GetGuildAvatarDefinition() => _guildAvatar.GetGuildAvatarDefinition()!;
    public GuildJoiningPolicy GetJoiningPolicy() => (GuildJoiningPolicy)_guildType.GetIndex();
    public int GetMinLevel() => _untouchedMinLevel ?? _minLevel.GetIndex() * LEVEL_GAP;

    /// <summary>
    /// From the first move on, the chooser's own value counts, even if it is moved back to where it
    /// stood.
    /// </summary>
    protected override void OnCreated() => _minLevel.OnMoved += () => _untouchedMinLevel = null;

    /// <summary>A motto stands on one line, wherever it was written.</summary>
    static string FlattenLineBreaks(string value) =>
        string.Join(' ', value.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries));

    Task BUTTON_Select()
    {
        // Finds where the shown icon and background stand in the config, so the popup can open on
        // them. One that is no longer listed gives the default pair, whose index is 0, and so the
        // first entry.
        var (config, shown) = (_guildService.GetConfig(), GetGuildAvatarDefinition());
        return _guildPanelHandler.OpenGuildLogoSelectionPopup(OnLogoChosen,
            Math.Max(0, config.GetAllAvatarIcons().Index().FirstOrDefault(icon => icon.Item == shown.GetIcon()).Index),
            Math.Max(0, config.GetAllAvatarBackgrounds().Index().FirstOrDefault(field => field.Item == shown.GetBackground()).Index));
    }

    void OnLogoChosen(int iconIndex, int backgroundIndex)
    {
        // The choice comes from another popup, and this component may have been destroyed in the
        // meantime.
        if (IsDestroyed) return;
        var config = _guildService.GetConfig();
        _guildAvatar.Refresh(
            config.CreateAvatarDefinition(config.GetAllAvatarIcons()[iconIndex], config.GetAllAvatarBackgrounds()[backgroundIndex]));
    }
}
