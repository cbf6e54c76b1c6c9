-- The mailbox, and the dialog in which one mail is read.
MailPage = Lobby.Class()
MailDialog = Lobby.Class()

local function Sender(mail)
    local day = KestDateTime.DateTimeToString(mail.sendTime):match("%S*")
    return KestLocalization.FormatUIType("Mail", "From", mail.sender, day)
end

function MailPage:Init()
    self.list = self.object:Find("Body/List"):Get(Orrery.RecyclingList)
end

-- New mail makes the list anew.
function MailPage:EachSecond()
    if self.mails ~= QXWorldData.mails.list then self:Refresh() end
end

function MailPage:Show(call)
    local buttons = {
        SPageLabelButtonInfo("MailClaimAll", function(button) self:ClaimAll(button.sceneObject) end, nil, QXAudio.None),
        SPageLabelButtonInfo("MailDeleteAll", function(button) self:DeleteAll(button.sceneObject) end, nil, QXAudio.None),
    }
    self.page:ShowPageImp(buttons, nil, "", nil, call.newOpenOrGoBack)
    self.mails = QXWorldData.mails.list
    self.list:Show(0, function(cell) self:Fill(cell.sceneObject, cell.index) end)
    local request = QXWorldData.mails:DTRL_MailGet()
    FullScreenBlockController.ShowCommonRspWaitingScreen(request)
    request:AddRspSucc(function() if self.object then self:Refresh() end end)
    return true
end

function MailPage:Refresh()
    self.mails = QXWorldData.mails.list
    self.list:SetCount(#self.mails)
    self.object:Find("Body/Empty"):SetActive(#self.mails == 0)
    local unread = 0
    for _, mail in ipairs(self.mails:ToTable()) do
        if not mail.open then unread = unread + 1 end
    end
    QXWorldData.heart.newMailCount = unread
end

function MailPage:Fill(row, index)
    if index >= #self.mails then return end
    local mail = self.mails[index]
    local color = Orrery.Theme.ColorOf(mail.open and not mail.canClaim and "faint" or "cream")
    row.name = "Mail" .. index
    Lobby.Write(row:Find("Name"), mail.title)
    Lobby.Write(row:Find("Note"), Sender(mail))
    Lobby.Tint(row:Find("Icon"), color)
    Lobby.Tint(row:Find("Name"), color)
    row:Find("Unread"):SetActive(not mail.open)
    row:Find("Gift"):SetActive(mail.canClaim)
    if mail.canClaim then Lobby.Paint(row:Find("Gift"), mail.attachments[0].image) end
    Lobby.OnClick(row, function() self:Read(mail) end)
end

function MailPage:Read(mail)
    QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
    if not mail.open then DataAPI.Mail_Open(mail) end
    local dialog = KestModalDialogManager.ShowWindow("MessageBoxMail")
    dialog.exitCall = function() self:Refresh() end
    KestLua.KestLuaClassBridge.GetComponent(dialog.sceneObject, "MailDialog"):ShowMail(mail)
    self:Refresh()
end

--- Equal amounts become one; parts and ships stay as they are.
local function Summed(rewards)
    local sums = RewardList.MergeReward(rewards, true):ToTable()
    for _, reward in ipairs(rewards) do
        if not RewardClazzHelper.IsAmountType(reward.clazz) then sums[#sums + 1] = reward end
    end
    return sums
end

function MailPage:ClaimAll(button)
    local rewards = {}
    for _, mail in ipairs(QXWorldData.mails.list:ToTable()) do
        if mail.canClaim then
            for _, reward in ipairs(mail.attachments:ToTable()) do rewards[#rewards + 1] = reward end
        end
    end
    if #rewards == 0 then return QXUIUtils.Refuse(KestLocalization.GetUI("Mail", "NothingToClaim"), button.uiRect) end
    rewards = Summed(rewards)
    if Lobby.HasRoom(rewards, button) then Lobby.Receive(DataAPI.Mail_ClaimAll(), rewards) end
    self:Refresh()
end

function MailPage:DeleteAll(button)
    if not QXWorldData.mails:HasCanDelete() then
        local reason = #QXWorldData.mails.list == 0 and "Empty" or "NothingToDelete"
        return QXUIUtils.Refuse(KestLocalization.GetUI("Mail", reason), button.uiRect)
    end
    Lobby.Ask(KestLocalization.GetUI("Mail", "DeleteAll"), function()
        DataAPI.Mail_DeleteAll()
        self:Refresh()
    end)
end

function MailDialog:ShowMail(mail)
    local window = self.object:Find("Window")
    self.mail = mail
    Lobby.Write(window:Find("Title"), mail.title)
    Lobby.Write(window:Find("Body/From"), Sender(mail))
    Lobby.Write(window:Find("Body/Letter/Content/Words"), mail.text)
    window:Find("Body/Letter"):Get(Orrery.ScrollView).normalizedPosition = Vector2(1, 1)
    window:Find("Body/Gifts"):SetActive(mail.canClaim)
    window:Find("Body/Gifts/Content"):Get(RewardGridListPanel):Show(mail.canClaim and mail.attachments or nil)
    window:Find("Buttons/Claim"):SetActive(mail.canClaim)
    window:Find("Buttons/Delete"):SetActive(mail.canDelete)
end

function MailDialog:OnClaim()
    local rewards = self.mail.attachments:ToTable()
    if not Lobby.HasRoom(rewards, self.object:Find("Window/Buttons/Claim")) then return end
    local request = DataAPI.Mail_Claim(self.mail)
    self.object:Get(KestModalDialog):Exit()
    Lobby.Receive(request, rewards)
end

function MailDialog:OnDelete()
    QXAudioPlayer.PlayOneShot(QXAudio.UIRemove)
    DataAPI.Mail_Delete(self.mail)
    self.object:Get(KestModalDialog):Exit()
end
