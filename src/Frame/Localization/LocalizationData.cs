/*
 * Holds the player's language as saved data; a merge takes the other save's language without
 * comparing the two.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

public sealed class LocalizationData : BaseData
{
    // Saves hold it under this spelling.
    public LanguageCode CurrentLangugeCode;

    public override void MergeWith(BaseData data) => CurrentLangugeCode = ((LocalizationData)data).CurrentLangugeCode;
}
