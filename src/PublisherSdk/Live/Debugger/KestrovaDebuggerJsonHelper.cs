/*
 * Makes the JSON that ShopDebugUI hands to its heading for copying, and keeps no state of its own.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Zarnok.Live.Debugger;

public static class KestrovaDebuggerJsonHelper
{
    /// <summary>Writes enumerations by their names.</summary>
    public static string SerializeObject(object subject) => JsonConvert.SerializeObject(subject, new StringEnumConverter());
}
