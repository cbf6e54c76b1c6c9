using KestUI;

namespace Game;

/// <summary>Stand-in: what the info panel of a part shows besides.</summary>
[Flags]
public enum PartInfoShowFlag { None = 0, SellPrice = 2, LevelUpPrice = 4, InstallState = 8, MainframeInfo = 16 }

/// <summary>Stand-in: the info panel of a part.</summary>
public class PartInfoPanel : Component
{
    public void Show(DataPart partData, object? userData, OperButtonInfo[]? buttonInfos, PartInfoShowFlag flag, string remark) { }

    public void Show(DataPart partData, object? userData, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? more, PartInfoShowFlag flag) { }
}

/// <summary>Stand-in: the window of that panel.</summary>
public static class PartInfoPopupWindow
{
    public static void Hide() { }
}

/// <summary>Stand-in: the skills of a part.</summary>
public class PartSkillListPanel : Component
{
    public void Show(Part part, bool showCate, bool showLevel) { }

    public void Hide() { }
}

#pragma warning disable CS9113

/// <summary>Stand-in: raises a part.</summary>
public class PartInfoOperButtonInfoLevel(int levelAdd, Action<KestButton>? onClickPost) : OperButtonInfo;

/// <summary>Stand-in: gives a part a star.</summary>
public class PartInfoOperButtonInfoStarUp(Action<KestButton>? onStarUp, Action? onStarUpWindowClose) : OperButtonInfo;

/// <summary>Stand-in: dismantles a part.</summary>
public class PartInfoOperButtonInfoResolve(Action<KestButton>? onClickPost) : OperButtonInfo;

/// <summary>Stand-in: shares a part.</summary>
public class PartInfoOperButtonInfoAddShare : OperButtonInfo;

/// <summary>Stand-in: the menu of further operations on a part.</summary>
public class PartInfoOperButtonInfoMore : OperButtonInfo
{
    public static void HideMoreList() { }
}
