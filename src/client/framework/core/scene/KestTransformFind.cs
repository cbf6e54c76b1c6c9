/*
 * Searches the tree below a scene object, by name or by tag, for one match or for many. FindChild
 * hands the work to the parent's own FindDeep, while the other searches choose a test, HasName or
 * HasTag, and pass it to a shared recursion. First stops at the first hit; Each walks the whole
 * subtree and either calls back or fills the caller's list, which it never clears.
 */
namespace Game;

/// <summary>Searches what lies below an object, depth first, by name or tag.</summary>
public static class KestTransformFind
{
    public static SceneObject? FindChild(SceneObject parent, string childName) => parent.FindDeep(childName);
    public static SceneObject? FindChildWithTag(SceneObject parent, string tagName) => First(parent, tagName, HasTag);

    public static void FindChildren(SceneObject parent, string childName, List<SceneObject> children) =>
        Each(parent, childName, HasName, children.Add);

    public static void FindChildrenWithTag(SceneObject parent, string tagName, List<SceneObject> children) =>
        Each(parent, tagName, HasTag, children.Add);

    public static void FindChildrenExec(SceneObject parent, string childName, Action<SceneObject> callback) =>
        Each(parent, childName, HasName, callback);

    public static void FindChildrenExecWithTag(SceneObject parent, string tagName, Action<SceneObject> callback) =>
        Each(parent, tagName, HasTag, callback);

    private static bool HasName(SceneObject child, string name) => child.name == name;
    private static bool HasTag(SceneObject child, string tag) => child.tag == tag;

    /// <summary>
    /// Tests a child before its descendants and those before the next sibling; the parent itself is
    /// not tested. Null means no match.
    /// </summary>
    private static SceneObject? First(SceneObject parent, string word, Func<SceneObject, string, bool> fits)
    {
        foreach (var child in parent.children)
            if ((fits(child, word) ? child : First(child, word, fits)).Living() is { } found) return found;
        return null;
    }

    private static void Each(SceneObject parent, string word, Func<SceneObject, string, bool> fits, Action<SceneObject> callback)
    {
        // The callback may move or destroy what it gets.
        using var children = Scratch<SceneObject>.Rent();
        // Walking a copy keeps the loop valid when the callback changes the parent's children;
        // siblings added meanwhile are not visited.
        children.list.AddRange(parent.children);
        foreach (var child in children.list)
        {
            if (fits(child, word)) callback(child);
            // Runs after the callback, so children that it has just put below this child are
            // visited too.
            Each(child, word, fits, callback);
        }
    }
}
