using System.Globalization;

namespace Brimvale.Features.Monetization;

/// <summary>How a currency is written, as the first of the system's cultures that pays in it does.</summary>
public sealed class CurrencyCodeMapper
{
    // Reading every culture would cost the first price tag a tenth of a second, so the usual code is known and others are looked up once.
    readonly Dictionary<string, (string Symbol, bool ComesFirst)> _byCode = new() { ["USD"] = ("$", true) };

    public string GetSymbol(string code) => Find(code).Symbol;

    public bool StartsWithCurrencySymbol(string code) => Find(code).ComesFirst;

    static (string, bool) LookUp(string code)
    {
        foreach (var culture in CultureInfo.GetCultures(CultureTypes.SpecificCultures))
        {
            var region = new RegionInfo(culture.Name);
            if (region.ISOCurrencySymbol != code || code == "") continue;
            return (region.CurrencySymbol, culture.NumberFormat.CurrencyPositivePattern is 0 or 2 != culture.TextInfo.IsRightToLeft);
        }
        return ("$", true);
    }

    (string Symbol, bool ComesFirst) Find(string code) => _byCode.TryGetValue(code, out var known) ? known : _byCode[code] = LookUp(code);
}
