/*
 * Measures the arithmetic of a hit and the formatting of health, for each size in Digits.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Benchmarks;

/// <summary>What a battle does on every hit, with ordinary numbers and with those of a thousand digits.</summary>
public class NumberBenchmarks
{
    readonly RuntimeStatsContainer _stats = new();
    BigFloat _health;

    [Params(2, 1000)]
    public int Digits { get; set; }

    [GlobalSetup]
    public void Setup()
    {
        _health = new BigFloat(7.5f, new BigInteger(Digits));
        // A twentieth of the health, so that both sides of the subtraction in Hit grow together
        // with Digits.
        _stats.AddModifier(SA.Attack, _health / 20, StatModType.Flat);
        _stats.AddModifier(SA.Attack, 35, StatModType.PercentAdd);
    }

    /// <summary>
    /// With a CritDamage of 50 the attack counts 150 / 100, or one and a half times. The result
    /// stops at zero and isn't stored, so each call does the same work.
    /// </summary>
    [Benchmark]
    public BigFloat Hit() => BigFloat.Max(_health - _stats[SA.Attack] * (100 + _stats[SA.CritDamage]) / 100, 0);

    [Benchmark]
    public string Format() => NumberFormatter.Format(_health);
}
