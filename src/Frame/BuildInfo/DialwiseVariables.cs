/*
 * Turns stored settings into text parameters, one class for the installation and one for a star
 * count. Each GetParameters call reads the settings anew and leaves out a value that is missing,
 * so callers must expect absent keys.
 */
using System.Globalization;
using Brimvale.Engine.Storage;

namespace Zarnok.Dialwise.Core;

/// <summary>When, and in which version, the game came to this device.</summary>
public sealed class DialwiseBuildVariables(IStoredSettings settings) : IDialwiseFilledVariables
{
    public const string FIRST_APP_LAUNCH_DATE_KEY = "Pemberkit_FirstAppLaunchDate";
    public const string FIRST_INSTALLED_VERSION_KEY = "FirstInstalledVersion";

    public Dictionary<string, string> GetParameters()
    {
        var parameters = new Dictionary<string, string>();
        if (settings.HasKey(FIRST_APP_LAUNCH_DATE_KEY))
            parameters["install_timestamp"] = settings.GetInt(FIRST_APP_LAUNCH_DATE_KEY).ToString(CultureInfo.InvariantCulture);
        // The pattern turns away null as well as an empty version.
        if (settings.GetString(FIRST_INSTALLED_VERSION_KEY) is { Length: > 0 } version) parameters["first_installed_version"] = version;
        return parameters;
    }
}

/// <summary>How many yellow stars the player last had.</summary>
public sealed class DialwiseCurrenciesVariables(IStoredSettings settings) : IDialwiseFilledVariables
{
    public const string LAST_YELLOW_STARS_COUNT_KEY = "Currency_LastYellowStarsCount";

    /// <summary>
    /// Only the key's presence counts, so a stored 0 is still reported as "0".
    /// </summary>
    public Dictionary<string, string> GetParameters() => settings.HasKey(LAST_YELLOW_STARS_COUNT_KEY)
        ? new() { ["currency_yellowStars"] = settings.GetInt(LAST_YELLOW_STARS_COUNT_KEY).ToString(CultureInfo.InvariantCulture) }
        : [];
}
