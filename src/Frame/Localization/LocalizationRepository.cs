using Brimvale.Common.Data;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Localization;

/// <summary>The saved language.</summary>
public interface ILocalizationRepository : IDataRepository
{
    LanguageCode GetCurrentLanguageCode();
    void SetCurrentLanguageCode(LanguageCode code);
}

public sealed class LocalizationRepository(IDataHandler dataHandler, LocalizationData data)
    : DataRepository<LocalizationData>(dataHandler, data), ILocalizationRepository
{
    // A newer version may have saved a language that this one doesn't have.
    public LanguageCode GetCurrentLanguageCode() =>
        Enum.IsDefined(_data.CurrentLangugeCode) ? _data.CurrentLangugeCode : LanguageCode.English;

    public void SetCurrentLanguageCode(LanguageCode code)
    {
        _data.CurrentLangugeCode = code;
        Save();
    }
}
