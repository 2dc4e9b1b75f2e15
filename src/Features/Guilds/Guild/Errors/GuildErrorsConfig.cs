/*
 * Holds the texts shown for guild errors and for features still to come, and looks one up by its
 * error code.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

public interface IGuildErrorsConfig
{
    /// <summary>The default text for a code that isn't listed.</summary>
    StringWithTranslation GetTranslation(string errorCode);

    StringWithTranslation GetComingSoonTranslation();
}

/// <summary>What the player reads for each error code.</summary>
public sealed class GuildErrorsConfig : Definition, IGuildErrorsConfig
{
    public List<ErrorCodeTranslation> ErrorCodeTranslations = [];
    public StringWithTranslation DefaultErrorCode = StringWithTranslation.Empty;
    public StringWithTranslation ComingSoonTranslation = StringWithTranslation.Empty;

    /// <summary>
    /// The match is exact, including upper and lower case, and the first entry wins if a code is
    /// listed twice. An unknown code finds no entry, so the default is returned instead.
    /// </summary>
    public StringWithTranslation GetTranslation(string errorCode) =>
        ErrorCodeTranslations.Find(entry => entry.ErrorCode == errorCode)?.Translation ?? DefaultErrorCode;

    public StringWithTranslation GetComingSoonTranslation() => ComingSoonTranslation;

    public sealed class ErrorCodeTranslation
    {
        public string ErrorCode = "";
        public StringWithTranslation Translation = StringWithTranslation.Empty;
    }
}
