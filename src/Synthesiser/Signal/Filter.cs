namespace Brimvale.Synthesiser;

/// <summary>A filter that stays calm while its pitch moves (a state variable filter).</summary>
public sealed class Filter
{
    double _g, _k, _a, _b;

    public void Tune(double hertz, double resonance)
    {
        _g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, 20000) / Sound.Rate);
        _k = 1 / resonance;
    }

    public (double Low, double Band, double High) Next(double x)
    {
        var high = (x - (_g + _k) * _a - _b) / (1 + _g * (_g + _k));
        var band = _a + _g * high;
        var low = _b + _g * band;
        _a = band + _g * high;
        _b = low + _g * band;
        return (low, band * _k, high);
    }
}
