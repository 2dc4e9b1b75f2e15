using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Gives one value to the object or component in a slot of the instance.</summary>
readonly record struct Assignment(int Slot, Action<object, object?> Set, ValueSource Value, DataNode Place);

/// <summary>
/// One object of a blueprint. It lies in slot <paramref name="Slot"/> of an instance, its components in the slots after it.
/// </summary>
sealed record ObjectPlan(string Name, bool IsActive, int Slot, Type[] Components, Assignment[] Assignments, ObjectPlan[] Children)
{
    public IEnumerable<Type> AllComponents => Components.Concat(Children.SelectMany(child => child.AllComponents));
}

/// <summary>A template with every word looked up and checked: making an instance only allocates and assigns.</summary>
sealed class Blueprint(ObjectPlan root, Assignment[] references, int slotCount, DataNode place)
{
    public string Name => root.Name;
    public bool IsActive => root.IsActive;
    public DataNode Place => place;
    public IReadOnlyList<Type> RootComponents => root.Components;
    public IEnumerable<Type> AllComponents => root.AllComponents;

    /// <summary>Gives an inactive, empty object its components and children.</summary>
    public void Fill(SceneObject instance, Container container)
    {
        var context = new ValueContext(container, new object[slotCount]);
        Fill(root, instance, context);
        Assign(references, context);
    }

    static void Fill(ObjectPlan plan, SceneObject target, ValueContext context)
    {
        context.Slots[plan.Slot] = target;
        for (var i = 0; i < plan.Components.Length; i++)
        {
            var part = context.Slots[plan.Slot + 1 + i] = Activator.CreateInstance(plan.Components[i], nonPublic: true)!;
            target.AddComponent(part as Component ?? new PlainInstallerHolder((IInstaller)part));
        }
        Assign(plan.Assignments, context);

        var parent = target;
        for (var i = 0; i < plan.Components.Length; i++)
        {
            if (context.Slots[plan.Slot + 1 + i] is IElementBuilder builder) parent = builder.Build();
        }
        foreach (var child in plan.Children) Fill(child, target.World.CreateObject(child.Name, parent, child.IsActive), context);
    }

    static void Assign(Assignment[] assignments, ValueContext context)
    {
        foreach (var assignment in assignments)
        {
            try
            {
                assignment.Set(context.Slots[assignment.Slot], assignment.Value(context));
            }
            catch (Exception failure) when (failure is not ContentException)
            {
                var place = assignment.Place;
                throw new ContentException(place.File, place.Line, $"'{place.Name}': {failure.Message}", failure);
            }
        }
    }
}
