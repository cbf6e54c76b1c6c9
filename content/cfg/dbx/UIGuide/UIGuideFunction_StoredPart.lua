-- Points the guide at the first part of the name `part` in the ship editor's warehouse.
require("Class")

UIGuideFunction_StoredPart = Class()

function UIGuideFunction_StoredPart:Init(parameters) self.part = parameters:GetStr("part", "") end

function UIGuideFunction_StoredPart:OnFocusCheck(focus)
    local cell = LobbyPageManager.CurPage.partWarehouseView:Find(self.part)
    if cell then focus[0]:SetTarget(cell) else focus[0]:Invalid() end
end

-- Without the part in sight, or a slot for it, the rest of the stage has nothing to teach.
function UIGuideFunction_StoredPart:Show(focus)
    if not focus[0].isValid then KestUIGuide.Close() end
end
