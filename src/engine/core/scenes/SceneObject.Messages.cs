namespace Orrery;

/// <content>Messages, which call methods of components by their names.</content>
public sealed partial class SceneObject
{
    /// <summary>Calls the method of this name on every component of the object that has one.</summary>
    public void Send(string message) => Send(message, Messages.noArgument);

    /// <summary>Sends a message with an argument, whose type chooses the method.</summary>
    public void Send(string message, object? argument)
    {
        using var receivers = Scratch<Component>.Rent();
        receivers.list.AddRange(componentList);
        Deliver(receivers.list, message, argument);
    }

    /// <summary>Calls it on every active object below as well.</summary>
    public void Broadcast(string message) => Broadcast(message, Messages.noArgument);

    public void Broadcast(string message, object? argument)
    {
        using var receivers = Scratch<Component>.Rent();
        GetAllInChildren(receivers.list);
        Deliver(receivers.list, message, argument);
    }

    /// <summary>Calls it on every object above as well.</summary>
    public void SendUpwards(string message) => SendUpwards(message, Messages.noArgument);

    public void SendUpwards(string message, object? argument)
    {
        using var receivers = Scratch<Component>.Rent();
        for (var at = this; at is not null; at = at.parent) receivers.list.AddRange(at.componentList);
        Deliver(receivers.list, message, argument);
    }

    /// <summary>The nearest object, from this one upwards, with a component that answers the message.</summary>
    internal SceneObject? FindTaker(string message)
    {
        for (var at = this; at is not null; at = at.parent)
            foreach (var component in at.componentList)
                if (Messages.Answers(component, message)) return at;
        return null;
    }

    // They are taken down first, since they may change the tree while answering; one that is gone by then gets nothing.
    private static void Deliver(List<Component> receivers, string message, object? argument)
    {
        foreach (var receiver in receivers)
            if (!receiver.isDestroyed && receiver.sceneObject.activeInHierarchy) Messages.Call(receiver, message, argument);
    }

    /// <summary>Whether a component of this object overrides a contact hook.</summary>
    internal bool HearsContacts()
    {
        foreach (var component in componentList)
            if (component.hearsContacts) return true;
        return false;
    }

    internal void TellContact(ContactPhase.Stage stage, Contact contact)
    {
        // Hooks may add and remove components.
        for (var i = 0; i < componentList.Count; i++)
            if (componentList[i] is { hearsContacts: true, isActiveAndEnabled: true } component) component.RunContact(stage, contact);
    }
}
