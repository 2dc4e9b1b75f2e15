namespace Brimvale.Common.Pets;

public static class PetDraws
{
    /// <summary>One of the choices, each as likely as its weight; the first if none has any.</summary>
    public static T Draw<T>(this IRandom random, IReadOnlyList<T> choices, Func<T, float> weightOf) where T : class
    {
        var weighted = new Utilities.WeightedList<T>();
        foreach (var choice in choices) weighted.Add(choice, weightOf(choice));
        return weighted.Pick(random) ?? choices[0];
    }
}
