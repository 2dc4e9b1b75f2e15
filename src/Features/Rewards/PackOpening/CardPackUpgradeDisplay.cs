using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardPacks;

/// <summary>What a closed pack is by now: its look, name, light and rarity, and the clicks that it still has to get better.</summary>
public sealed class CardPackUpgradeDisplay : Component
{
    const float FakeUpgradeChance = 0.3f;
    const float LightSeconds = 0.3f;

    CardPackModel _cardPackModel;
    UIRibbon _packName;
    Text _hint;
    List<CardPackUpgradeDot> _cardPackUpgradeDots = [];
    List<Image> _rarityDots = [];

    /// <summary>They take the colour of the pack's light, each at its own strength.</summary>
    List<Graphic> _rarityBackgrounds = [];

    string _upgradeEffect = "";
    string _upgradeSound = "";

    IAudioService _audio;
    IReadOnlyList<IRewardPackDefinition> _steps = [];
    int _currentPackIndex;
    int _visualPackIndex = -1;
    int _maxFakeUpgradeLevel;

    void Construct(IAudioService audio) => _audio = audio;

    /// <param name="packName">Shown if the pack has no name of its own.</param>
    public void Begin(IReadOnlyList<IRewardPackDefinition> steps, string packName)
    {
        _steps = steps;
        _packName.Value = packName;
        if (steps is [{ FakeRarityLevel: > 0 and var most }, ..])
        {
            // Dice of its own: what is only seen must not change a seeded game.
            var random = new SeededRandom((int)Clock.Frame);
            _maxFakeUpgradeLevel = 1 + Enumerable.Range(0, most - 1).Count(_ => random.Value() < FakeUpgradeChance);
        }

        Step(0);
        SyncVisualIfLate();
    }

    /// <summary>Uses up the clicks so far. The pack's look follows with <see cref="SyncVisualIfLate"/>.</summary>
    public void Step(int index)
    {
        _currentPackIndex = index;
        var clicks = _steps.Count - 1;
        foreach (var (i, dot) in _cardPackUpgradeDots.Index())
        {
            dot.Object.SetActive(i < clicks);
            dot.Toggle(i >= index);
        }

        _hint.Key = index < clicks ? _steps[index].Hint.Key : "pack.open";
        _hint.Color = index < clicks ? Palette.Quiet : Palette.Gold;
        if (index == clicks) _hint.Transform.JPunch(new Vector2(0.2f));
    }

    public void Finish()
    {
        _hint.Object.JHideFadeOut();
        foreach (var dot in _cardPackUpgradeDots) dot.Object.JHideFadeOut();
    }

    public void SyncVisualIfLate()
    {
        if (_visualPackIndex == _currentPackIndex || _steps.Count == 0) return;
        var (pack, rarity) = (_steps[_currentPackIndex], RarityAt(_currentPackIndex));
        var isBetter = _visualPackIndex >= 0 && rarity > RarityAt(_visualPackIndex);
        _visualPackIndex = _currentPackIndex;

        _cardPackModel.SetMaterial(pack);
        _packName.Ramp = pack.PackMaterial;
        if (pack.Name.Key != "") _packName.Key = pack.Name.Key;
        foreach (var light in _rarityBackgrounds) light.TintTo(pack.Light.WithAlpha(light.Color.A), LightSeconds);
        foreach (var (i, dot) in _rarityDots.Index()) dot.Object.SetActive(i < rarity);
        if (!isBetter) return;

        _audio.PlaySfx($"{_upgradeSound}-{Math.Clamp(rarity - 1, 1, 3)}");
        World.Effects.Play(_upgradeEffect, _cardPackModel.Transform.Parent!);
        _packName.Transform.JPunch(new Vector2(0.18f), 0.4f);
        _rarityDots.ElementAtOrDefault(rarity - 1)?.Object.JLandInScale(0.45f, scaleFromMultiplier: 3.5f);
    }

    int RarityAt(int index) => _maxFakeUpgradeLevel > 0 ? Math.Min(index + 1, _maxFakeUpgradeLevel) : _steps[index].RarityLevel;
}
